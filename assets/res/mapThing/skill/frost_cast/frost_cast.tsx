import { effect } from '../../figures';

export default effect('skill/frost_cast');
