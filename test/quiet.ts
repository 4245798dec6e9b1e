// The game tells much about itself. What it still says when a file of tests ends can't be handed over any more, and the
// whole run would count as failed. `VERBOSE=1` lets it speak.
if (!process.env.VERBOSE)
  for (const name of ['debug', 'error', 'info', 'log', 'trace', 'warn'] as const) console[name] = () => {};
