import { words } from './flying';

/** A line higher than what the buff changes, which rises at the same time. */
export default words('addBuffNode', 104);
