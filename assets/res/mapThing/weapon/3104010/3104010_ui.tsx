export { default } from './3104010';
