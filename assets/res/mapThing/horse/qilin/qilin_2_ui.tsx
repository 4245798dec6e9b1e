export { default } from './qilin_2';
