import { effect } from '../../figures';

export default effect('skill/holy_cast');
