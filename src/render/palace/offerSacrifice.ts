import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import { TipBox } from '../msgBox/TipBox';

const GO_THERE = 100759;

/** Explains why heroes should be sacrificed, and opens that page if the player agrees. */
export function offerSacrifice(reason: number) {
  const { s_CardBack: sacrifice } = GlobalRef;
  const sureCB = handler(sacrifice, sacrifice.TurnOn);
  TipBox.tip({ strSure: LT(GO_THERE), content: LT(reason), sureCB });
}
