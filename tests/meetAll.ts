/** Closes the presentation of each rare hero until all summoned cards are revealed. */

import { LayHeroSummon } from '#render/summon/LayHeroSummon';
import { SumAniPanel } from '#render/summon/SumAniPanel';
import { until } from './player';

export async function meetAll() {
  const cards = SumAniPanel.getMe();
  await until(() => cards.isOpen);
  await until(() => {
    const meeting = LayHeroSummon.getMe();
    if (meeting.isOpen) meeting.TurnOff();
    return !cards.isPlaying();
  });
}
