import { effect } from '../../figures';

export default effect('bullet/holy_bolt');
