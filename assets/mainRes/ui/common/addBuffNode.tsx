import { words } from './flying';

export default words('addBuffNode');
