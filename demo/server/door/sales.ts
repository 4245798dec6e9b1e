import { createHmac, timingSafeEqual } from 'node:crypto';
import type { Accounts } from '../accounts/Accounts';
import { deliver, priceOf } from '../hero/orders';

const FIELDS = ['order', 'role', 'goods', 'yuan'] as const;

/** Under all that a channel says about a sale, so that nobody else can say it. */
export const signSale = (sale: URLSearchParams, key: string): string =>
  createHmac('sha256', key)
    .update(FIELDS.map((field) => sale.get(field)).join('\n'))
    .digest('hex');

function isSigned(sale: URLSearchParams): boolean {
  const key = process.env.CHANNEL_KEY;
  if (!key) return false;
  const [said, right] = [Buffer.from(sale.get('sign') ?? ''), Buffer.from(signSale(sale, key))];
  return said.length === right.length && timingSafeEqual(said, right);
}

/**
 * A channel tells that a hero (`role`) has paid for an offer (`goods`). It tells it again and again until it reads "ok", and
 * that it does as soon as the goods are on the disk.
 */
export async function takeSale(accounts: Accounts, sale: URLSearchParams): Promise<string> {
  const [order, role, goods, yuan] = FIELDS.map((field) => sale.get(field));
  const actor = accounts.actorOf(Number(role));
  if (!isSigned(sale) || !order || !actor || priceOf(Number(goods)) !== Number(yuan)) return 'refused';
  deliver(actor, Number(goods), order);
  return (await accounts.isWritten()) ? 'ok' : 'later';
}
