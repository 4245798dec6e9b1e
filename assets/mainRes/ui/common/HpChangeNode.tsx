export { number as default } from './flying';
