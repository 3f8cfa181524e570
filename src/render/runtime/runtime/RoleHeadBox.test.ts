/*
 * Checks that head strips show the name, experience and score held in global data. Each case sets
 * these values and calls `RoleHeadBox.UpdateInfo()`, which refreshes the existing strip; one
 * created afterwards needs no call. All cases share one record, so each sets every value it
 * checks.
 */
import { expect, test } from 'vitest';
import { makeManager } from '#classes';
import { Box, classes, Image, Label } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { RecordData } from '#logic/data/RecordData';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { PlatformInter } from '#logic/plat/PlatformInter';
import { player } from '#utils/player';
import { cellOf } from '../../../../tests/cellOf';
import { RoleHeadBox } from './RoleHeadBox';

const record = new RecordData();
player.record = record;
BootStartorDefine.s_ClientVerStr = BootStartorDefine.BoostOption_Debug;
classes.set('PlatformInter', PlatformInter);
GlobalRef.init(makeManager);

function strip() {
  const [name, imgExp, cpBg, cpNum] = [new Label(), new Image(), new Box(), new Label()];
  // The full width for the bar: 600 of 1000 gives 120, 1200 of 1000 stops at 200, and a maximum of
  // 0 gives 0.
  imgExp.size(200, 8);
  cpBg.addChild(cpNum).name = 'cpNum';
  const box = cellOf(RoleHeadBox, { name, imgExp, cpBg });
  return { box, name, look: () => [name.text, imgExp.width, cpBg.width, cpNum.text] };
}

// Only a leading "s12." is dropped from the name. The score's background widens with its digits:
// 60 for one, 140 for five.
test.each([
  ['s12.Ann', 600, 1000, 12345, 'Ann', 120, 140],
  ['tom12x', 1200, 1000, 7, 'tom12x', 200, 60],
  ['A.s1.b', 5, 0, 0, 'A.s1.b', 0, 60],
])('%s with %i of %i experience and a score of %i', (role, exp, maxExp, score, ...shown) => {
  const { box, look } = strip();
  LoginDefine.s_LoginRoleStr = role;
  record.CoinRes.sv(ValueChangeType.VCT_NOWEXP, exp);
  record.CoinRes.sv(ValueChangeType.VCT_MAXEXP, maxExp);
  GlobalData.Ability = { FightScore: score };
  RoleHeadBox.UpdateInfo();
  expect(look()).toEqual([...shown, String(score)]);
  // A strip created later shows the same data immediately.
  const later = strip();
  expect(later.look()).toEqual(look());
  box.destroy();
  later.box.destroy();
  // Destroyed strips must leave the static map, or later updates would still reach them.
  expect(RoleHeadBox.dataMap.size).toBe(0);
});
