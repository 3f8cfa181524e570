import { GetLB, type Row } from './CmnTable';

/** Tables number resources, such as copper, up to here, and items above: "1_500|2001_5" is 500 copper and 5 of an item. */
const LAST_RESOURCE = 100;

export const isResource = (id: number) => id <= LAST_RESOURCE;

/**
 * The row of a resource. Tables number it (6 in prices), an item stands for it in lists (600006), and both mean the same;
 * nothing for other items. What counts it is its `wealth`.
 */
export const resourceOf = (id: number): Row<'ziyuanmeiju_cp'> | undefined =>
  GetLB('ziyuanmeiju_cp').where(isResource(id) ? { id } : { item: id })[0];
