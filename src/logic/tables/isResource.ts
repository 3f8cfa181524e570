import { GetLB, type Row } from './CmnTable';

/** The highest resource id; higher ids are items: "1_500|2001_5" is 500 copper and 5 of an item. */
const LAST_RESOURCE = 100;

export const isResource = (id: number) => id <= LAST_RESOURCE;

/**
 * Returns the row of a resource, given by its own id (6 in prices) or that of the item that
 * represents it in lists (600006); undefined for other items. Its `wealth` identifies the counter.
 */
export const resourceOf = (id: number): Row<'ziyuanmeiju_cp'> | undefined =>
  GetLB('ziyuanmeiju_cp').where(isResource(id) ? { id } : { item: id })[0];
