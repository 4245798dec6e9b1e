import { effect } from '../../figures';

export default effect('skill/beam');
