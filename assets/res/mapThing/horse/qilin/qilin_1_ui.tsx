export { default } from './qilin_1';
