/** Parses the attributes that a task for a star beyond ten gives: "攻击成长_0.8%|防御成长_0.8%". */

import { StrUtils } from '#utils/StrUtils';

export function gainsOf(desc: string): { name: string; value: string }[] {
  if (StrUtils.isEmpty(desc)) return [];
  return desc.split('|').map((pair) => {
    const [name = '', value = ''] = pair.split('_');
    return { name, value: `+${value}` };
  });
}
