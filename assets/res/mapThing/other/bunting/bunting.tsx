import { effect } from '../../figures';

export default effect('other/bunting');
