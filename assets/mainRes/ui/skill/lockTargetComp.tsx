export { default } from '../common/prefab/selectedCom';
