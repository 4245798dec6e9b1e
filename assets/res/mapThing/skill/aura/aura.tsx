export { default } from '../../buff/aura/aura';
