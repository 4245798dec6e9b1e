export { default } from '../../hit/holy_hit/holy_hit';
