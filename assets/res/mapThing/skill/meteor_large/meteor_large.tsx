import { sized } from '../../figures';

export default sized('mapThing/skill/meteor/ske', 2.4);
