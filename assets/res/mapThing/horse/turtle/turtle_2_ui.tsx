/*
 * Builds the turtle's rear half from large pictures; its node is named turtle_2.
 */
import { mountBody } from '../../figures';

export default mountBody('turtle', 'large/');
