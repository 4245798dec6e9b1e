import { effect } from '../../figures';

export default effect('skill/dark_cast');
