/**
 * What the listeners of each event receive, by the event's name. Every catalogue of event names adds its own entries
 * by declaration merging.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the catalogues fill it
export interface EventMap {}

/** The same for the channel with priorities. The game sends nothing there. */
// biome-ignore lint/suspicious/noEmptyInterface: whoever sends something adds it
export interface PriorityEventMap {}
