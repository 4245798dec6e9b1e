import { effect } from '../../figures';

export default effect('levelUp/level_up_002');
