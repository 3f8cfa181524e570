/*
 * Plays the conversion of a hero through the interface and checks the result both in the panel and
 * in the heroes that the server holds for the player. Both tests log in, choose the first hero of
 * the list and confirm. The id from `convert` links the two sides: the panel marks that hero as
 * added, and after confirmation the server no longer has it.
 */
import { expect, test } from 'vitest';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { heroOf } from '../../../server/player/heroes';
import { onMessage } from '../../../tests/intercept';
import { comeBack, gift, play } from '../../../tests/play';
import { tap, until } from '../../../tests/player';

const DEW = 701015;
const WAITS = 9;

/** Logs in a player with a hero who isn't in the line-up. */
async function begin() {
  const ann = await play({ level: 60, day: 16, goods: `${DEW}_40` });
  await gift(ann, { heroes: '100605' });
  return ann;
}
async function open() {
  GlobalRef.s_HD_Limit.OpenType(ActivityDefine.AD_LIMIT, ActPanelType.YinYang);
  await until(() => GlobalRef.s_YinYang.isOpen);
  return GlobalRef.s_YinYang.uiView!;
}
/**
 * The list fills some time after the panel opens, so its length is awaited before the first row is
 * read. Returning only once the hero is added lets a test reconnect or confirm at once.
 */
async function convert() {
  const { listFmt } = await open();
  await until(() => listFmt.array.length);
  listFmt.selectedIndex = 0;
  const { OId } = listFmt.array[0] as EntityCard;
  await tap('btnDone');
  await until(() => GlobalRef.s_YinYang.isAdded(OId));
  return OId;
}

test('a hero selected for conversion stays selected after a reconnect, and is replaced on confirmation', async () => {
  const ann = await begin();
  const OId = await convert();

  await comeBack();
  await until(() => GlobalRef.s_YinYang.isAdded(OId));
  expect(CardUtils.getCard(OId)!.DisMiss()).toBe(WAITS);
  expect((await open()).imgBag.visible).toBe(false);
  await tap('btnConfirm');
  await until(() => !heroOf(ann, OId));
  await until(() => !GlobalRef.s_YinYang.isAdded(OId));
});

test('an offer can be accepted even if only its own message contains the new hero', async () => {
  const ann = await begin();
  let late = () => {};
  // Reverses two messages: "28.82" is held back until "28.83" has gone out, then sent without its
  // `newcard`. The panel therefore has to take the new hero from "28.83".
  onMessage((_player, [code, body], send) => {
    if (code === '28.82') late = () => send(code, { ...body, newcard: null });
    else send(code, body);
    if (code === '28.83') late();
  });
  const OId = await convert();
  await tap('btnConfirm');
  await until(() => !heroOf(ann, OId));
});
