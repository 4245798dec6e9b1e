/*
 * Builds the turtle's front half from large pictures; its node is named turtle_1.
 */
import { mountHead } from '../../figures';

export default mountHead('turtle', 'large/');
