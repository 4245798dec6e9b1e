import { effect } from '../../figures';

export default effect('mapThing/hit/holy_hit/ske', 0.7);
