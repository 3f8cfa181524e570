/** What a task on the way beyond ten stars brings, as its row lists it: "攻击成长_0.8%|防御成长_0.8%". */

import { StrUtils } from '#utils/StrUtils';

export function gainsOf(desc: string): { name: string; value: string }[] {
  if (StrUtils.isEmpty(desc)) return [];
  return desc.split('|').map((pair) => {
    const [name = '', value = ''] = pair.split('_');
    return { name, value: `+${value}` };
  });
}
