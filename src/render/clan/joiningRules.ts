/** Who may join a guild, as its founder and later its officers choose it. */

import type { Box, Label, Node } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';

type Rules = Pick<Views['guild0'], 'boxVerify' | 'boxLevel' | 'boxCP'>;

export interface Asked {
  /** 1 where somebody has to agree. */
  approval: number;
  level: number;
  might: number;
}

/** The values that list what can be asked for. */
const [LEVELS, MIGHTS] = [593, 594];
const levels = () => StrUtils.GetNumArr(GlobalID.getStrVal(LEVELS), '|');
const mights = () => StrUtils.GetNumArr(GlobalID.getStrVal(MIGHTS), '|');

/** Writes on all three choices what there is. */
export function nameRules({ boxVerify, boxLevel, boxCP }: Rules) {
  const ofLevels = LT(100349, [levels().join(LT(101254))]).split('_');
  name(boxVerify.items, [LT(100508), LT(100509)]);
  name(boxLevel.items, ofLevels);
  name(
    boxCP.items,
    mights().map((might) => StrUtils.ShowCoinStr(might)),
  );
}

/** Each word stands there twice: as it is, and as it is when it is chosen. */
function name(items: readonly Node[], words: readonly string[]) {
  for (const [at, item] of items.entries()) {
    const [word, chosen] = [item, item.getChildByName<Box>('select')!].map((box) =>
      box.getChildByName<Label>('word'),
    );
    word!.text = chosen!.text = words[at] ?? '';
    item.visible = at < words.length;
  }
}

/** What isn't among the choices leaves them open. */
export function showRules({ boxVerify, boxLevel, boxCP }: Rules, asked: Asked) {
  boxVerify.selectedIndex = asked.approval ? 1 : 0;
  boxLevel.selectedIndex = levels().indexOf(asked.level);
  boxCP.selectedIndex = mights().indexOf(asked.might);
}

/** What was chosen; where nothing was, it stays as it is. */
export function chosenRules({ boxVerify, boxLevel, boxCP }: Rules, before: Asked): Asked {
  return {
    approval: boxVerify.selectedIndex,
    level: levels()[boxLevel.selectedIndex] ?? before.level,
    might: mights()[boxCP.selectedIndex] ?? before.might,
  };
}
