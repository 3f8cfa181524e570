/** Inputs for a guild's joining requirements. */

import type { Box, Label, Node } from '#engine';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';

type Rules = Pick<Views['guild0'], 'boxVerify' | 'boxLevel' | 'boxCP'>;

export interface Asked {
  /** 1 if applications need approval. */
  approval: number;
  level: number;
  might: number;
}

const levels = () => StrUtils.GetNumArr(GlobalID.getStrVal(GameValue.guildLevels), '|');
const mights = () => StrUtils.GetNumArr(GlobalID.getStrVal(GameValue.guildMights), '|');

/** Fills the options into all three inputs. */
export function nameRules({ boxVerify, boxLevel, boxCP }: Rules) {
  const ofLevels = LT(100349, [levels().join(LT(101254))]).split('_');
  name(boxVerify.items, [LT(100508), LT(100509)]);
  name(boxLevel.items, ofLevels);
  name(
    boxCP.items,
    mights().map((might) => StrUtils.ShowCoinStr(might)),
  );
}

/** Each option has two labels: normal and selected. */
function name(items: readonly Node[], words: readonly string[]) {
  for (const [i, item] of items.entries()) {
    const [word, chosen] = [item, item.getChildByName<Box>('select')!].map((box) =>
      box.getChildByName<Label>('word'),
    );
    word!.text = chosen!.text = words[i] ?? '';
    item.visible = i < words.length;
  }
}

/** Values that aren't among the options leave the input empty. */
export function showRules({ boxVerify, boxLevel, boxCP }: Rules, asked: Asked) {
  boxVerify.selectedIndex = asked.approval ? 1 : 0;
  boxLevel.selectedIndex = levels().indexOf(asked.level);
  boxCP.selectedIndex = mights().indexOf(asked.might);
}

/** The selected requirements. Empty inputs keep the previous value. */
export function chosenRules({ boxVerify, boxLevel, boxCP }: Rules, before: Asked): Asked {
  return {
    approval: boxVerify.selectedIndex,
    level: levels()[boxLevel.selectedIndex] ?? before.level,
    might: mights()[boxCP.selectedIndex] ?? before.might,
  };
}
