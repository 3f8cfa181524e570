import { expect, test } from 'vitest';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { heroOf } from '../../../server/player/heroes';
import { comeBack, gift, play } from '../../../tests/play';
import { tap, until } from '../../../tests/player';

const DEW = 701015;
const WAITS = 9;

test('a hero selected for conversion stays selected after a reconnect, and is replaced on confirmation', async () => {
  const ann = await play({ level: 60, day: 16, goods: `${DEW}_40` });
  // A hero who joins later isn't in the line-up.
  await gift(ann, { heroes: '100605' });
  const open = async () => {
    GlobalRef.s_HD_Limit.OpenType(ActivityDefine.AD_LIMIT, ActPanelType.YinYang);
    await until(() => GlobalRef.s_YinYang.isOpen);
    return GlobalRef.s_YinYang.uiView!;
  };
  const { listFmt } = await open();
  await until(() => listFmt.array.length);
  listFmt.selectedIndex = 0;
  const { OId } = listFmt.array[0] as EntityCard;
  await tap('btnDone');
  await until(() => GlobalRef.s_YinYang.isAdded(OId));

  await comeBack();
  await until(() => GlobalRef.s_YinYang.isAdded(OId));
  expect(CardUtils.getCard(OId)!.DisMiss()).toBe(WAITS);
  expect((await open()).imgBag.visible).toBe(false);
  await tap('btnConfirm');
  await until(() => !heroOf(ann, OId));
  await until(() => !GlobalRef.s_YinYang.isAdded(OId));
});
