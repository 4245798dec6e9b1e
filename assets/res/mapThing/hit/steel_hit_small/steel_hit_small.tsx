import { effect } from '../../figures';

export default effect('mapThing/hit/steel_hit/ske', 0.7);
