import { effect } from '../../figures';

export default effect('skill/steel_cast');
