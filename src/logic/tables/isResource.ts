/** Tables number resources, such as copper, up to here, and items above: "1_500|2001_5" is 500 copper and 5 of an item. */
const LAST_RESOURCE = 100;

export const isResource = (id: number) => id <= LAST_RESOURCE;
