import { effect } from '../../figures';

export default effect('bullet/fire_bolt');
