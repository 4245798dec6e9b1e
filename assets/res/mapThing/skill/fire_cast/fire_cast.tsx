import { effect } from '../../figures';

export default effect('skill/fire_cast');
