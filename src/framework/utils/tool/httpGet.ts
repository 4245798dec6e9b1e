const HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST',
  'Access-Control-Allow-Headers': 'x-requested-with,content-type,authorization',
  'Content-Type': 'application/json',
};

/** Calls back with the JSON of an answer, or with `ret` 1 if the server doesn't know the caller; else never. */
export async function httpGet(url: string, callback: (answer: unknown) => void): Promise<void> {
  try {
    const answer = await fetch(url, { headers: HEADERS, credentials: 'omit', signal: AbortSignal.timeout(8000) });
    if (answer.status === 200) callback(await answer.json());
    if (answer.status === 401) callback({ ret: 1 });
  } catch (error) {
    console.warn('httpGet', error);
  }
}
