/** Creates an amulet with two chosen skills from a rare book. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { SKILL_BOOK } from '#logic/entity/amulets';
import { GetLB } from '#logic/tables/CmnTable';
import { TipMsg } from '../../tips/TipMsg';
import { LayGotEasy } from '../LayGotEasy';
import { ManagerRuneSkill } from './ManagerRuneSkill';

/**
 * Must match send, which unpacks two skill ids and passes them on as skill1 and skill2.
 */
const SKILLS = 2;

export class SelectRunePanel extends ManagerRuneSkill {
  protected override wish = { count: SKILLS, done: handler(this, this.send) };

  protected override takes(): Takes {
    return {
      '3.151': ({ thecode, newamulet }) => {
        // Runs for code 0 too. The check below then stops on a nonzero code, so newamulet is read
        // after a success and nowhere else.
        TipMsg.StrErr('3.151', thecode);
        if (thecode) return;
        LayGotEasy.getMe().OpenLay([{ itemid: newamulet!.baseid, itemcount: 1 }]);
      },
    };
  }

  protected override draw() {
    super.draw();
    const book = GetLB('wuping_cp_utf8').find(SKILL_BOOK);
    // Without a table row for the book the tip keeps the text that super.draw left.
    if (!book) return;
    this.uiView!.labTip.text += `　${book.name} ${GlobalData.data.GetBag.GetItemCnt(SKILL_BOOK)}/1`;
  }

  private send([skill1, skill2]: number[]) {
    this.send2svr('3.150', { skill1, skill2 });
  }
}
