/** Which icons there are, made from `assets/icons.ts`. */

import { cityIcons, eventIcons, shopIcons } from '../icons';

/** The others are at the right above the hunt, or in the city. */
const AT_THE_LEFT = 1;

const above = [...shopIcons, ...eventIcons].filter((icon) => !cityIcons.includes(icon));

export default [...cityIcons, ...above].map((icon) => ({
  id: icon.id,
  name: icon.name,
  order: cityIcons.indexOf(icon) + 1 || icon.id,
  level: icon.level ?? 1,
  vip: icon.vip ?? '',
  type: shopIcons.includes(icon) ? AT_THE_LEFT : '',
}));
