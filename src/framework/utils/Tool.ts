import * as bits from './tool/bits';
import * as data from './tool/data';
import * as geometry from './tool/geometry';
import { httpGet } from './tool/httpGet';
import * as list from './tool/list';
import * as nodes from './tool/nodes';
import * as number from './tool/number';
import * as random from './tool/random';
import * as text from './tool/text';

/** Small helpers for any feature. Each lies in the file of its subject. */
export const Tool = { ...data, ...list, ...number, ...random, ...text, ...bits, ...geometry, ...nodes, httpGet };
