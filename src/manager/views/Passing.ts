import { Component } from '../../engine/node/Component';

/** On what moves by itself, such as a mark that points to something: nobody makes way for it. */
export class Passing extends Component {}
