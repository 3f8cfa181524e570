/**
 * A stage of the road of prestige: a rock with the reward of a level, and a sign describing it. Odd
 * levels are on the right.
 */

import { Box, type Node } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../../cmn/GlobalRef';
import { FeatureUtils } from '../../entity/FeatureUtils';
import { thingsOf } from '../../entity/ItemTool';
import type { PrestigeRow } from '../../entity/prestige';
import { GetLB } from '../../tables/CmnTable';

const LEVEL = 201121;
const UNLOCKS = 201118;
/** The text's first two characters are the prefix of each attribute. */
const ATTRIBUTES = 201128;

const REACHED = '#08ee54';
const AHEAD = '#ff525e';

/** Centres of the rocks, and left edges of the signs beside them. */
const LEFT = { rock: 188, board: 438, steps: 112, turn: 1 };
/**
 * `turn` becomes scaleX, so -1 mirrors the same picture of the steps for the right side.
 */
const RIGHT = { rock: 558, board: 24, steps: 644, turn: -1 };
/** The sign of the next reward is larger. */
const NEXT = { width: 300, button: 92 };
const LINE = 36;
const HEAD = 84;
const MIDDLE = 140;

/**
 * Vertical positions of the icon: the first for an attribute, the second for the box of goods.
 */
const HEART_OR_SWORD = 4;
const ON_GRASS = 106;
const HERO = 182;
/**
 * Horizontal distance of each of the two heroes from the centre of the rock.
 */
const APART = 62;
const LIFE = 1;

export class PrestigeStage extends Box {
  created() {
    // The whole sign takes the click, so a claim can also start from a sign whose button is gray
    // or hidden.
    this.getChildByName('board')!.on('click', this, this.claim);
  }
  private claim() {
    const row = this.dataSource as PrestigeRow;
    // The stages at both ends have no level and therefore nothing to claim.
    if (row.lev) GlobalRef.s_shengwangzhu.claim(row);
  }

  /** The first and last stage have no level and only show the path. */
  protected override showData(row: PrestigeRow | null) {
    if (!row) return;
    // Lev is the level reached, GotLev the last one whose reward was taken. A level between them
    // is waiting to be claimed.
    const { Lev, GotLev } = GlobalRef.s_shengwang;
    const side = row.lev % 2 ? RIGHT : LEFT;
    const isThere = row.lev > 0;
    const steps = row.lev <= GotLev ? 'steps_lit' : 'steps';
    this.fillChildren({
      steps: { skin: `ui/shengwang/${steps}.png`, x: side.steps, scaleX: side.turn },
      rock: { x: side.rock, visible: isThere },
      board: { visible: isThere },
    });
    // A reward shows just the parts that it needs, so what an earlier row made visible must be
    // hidden first.
    for (const name of ['rays', 'crowd', 'icon']) this.getChildByName(name)!.visible = false;
    const figures = this.getChildByName('figures')!;
    // Must come before the return below: otherwise the heroes of an earlier row would stay on a
    // stage without a level, or pile up.
    figures.destroyChildren();
    if (!isThere) return;
    this.showReward(row, side.rock, figures);
    // The difference is 0 or less for a taken reward and 1 for the next one. With Lev 6 and GotLev
    // 4, level 4 is taken, 5 is next, 6 is reached but must wait, and 7 is locked.
    this.showBoard(row, side.board, row.lev <= Lev, row.lev - GotLev);
  }

  // ---- rock -------------------------------------------------------------------------------------

  private showReward(
    { lev, unlockcard, showattr, lookattr }: PrestigeRow,
    x: number,
    figures: Node,
  ) {
    // A hero goes before attributes, and these before goods. linesOf chooses in the same order, so
    // that rock and sign agree; change both together.
    if (unlockcard) {
      figures.x = x;
      this.showHero(figures, unlockcard);
    } else if (showattr) {
      // The first attribute alone decides the picture. An empty list gives the second one.
      const isLife = AttrKind.GetStrToPair(lookattr)[0]?.type === LIFE;
      const skin = `ui/shengwang/img_attr${isLife ? 1 : 2}.png`;
      this.fillChildren({
        rays: { x, visible: true },
        icon: { x, y: HEART_OR_SWORD, skin, visible: true },
        crowd: { x, skin: `ui/shengwang/crowd${lev % 2}.png`, visible: true },
      });
    } else {
      const skin = 'ui/shengwang/img_box.png';
      this.fillChildren({ icon: { x, y: ON_GRASS, skin, visible: true } });
    }
  }

  private showHero(figures: Node, template: number) {
    const model = GetLB('cards_cp').getDetail(template)!.uiModel;
    // Two mirrored copies of one hero stand at -62 and 62, relative to the container that was
    // moved to the rock.
    for (const side of [-1, 1]) {
      const figure = figures.addChild(FeatureUtils.getFigure(model, HERO));
      figure.x = side * APART;
      figure.scaleX = -side;
    }
  }

  // ---- sign -------------------------------------------------------------------------------------

  private showBoard(row: PrestigeRow, x: number, isReached: boolean, ahead: number) {
    const lines = linesOf(row);
    const isTaken = ahead <= 0;
    const isNext = isReached && ahead === 1;
    // A reached reward that isn't next keeps its button, but gray.
    const hasButton = isReached && !isTaken;
    // Two lines without a button make 84 + 2 * 36 = 156; the button adds 92 - 8 = 84, which gives
    // 240.
    const height = HEAD + LINE * lines.length + (hasButton ? NEXT.button - 8 : 0);
    // The sign grows evenly up and down around MIDDLE: a height of 240 puts its top at 140 - 120 =
    // 20.
    this.getChildByName('board')!
      .size(NEXT.width, height)
      .pos(x, MIDDLE - height / 2);
    this.fillBoard({
      light: { visible: isNext },
      lev: { text: LT(LEVEL, [row.lev]), color: isReached ? REACHED : AHEAD },
      gains: { text: lines.join('\n'), color: isReached ? '#ffffff' : '#bcbcbc' },
      lock: { visible: !isReached },
      seal: { visible: isTaken },
      btnget: { visible: hasButton, gray: !isNext },
      tip: { visible: isNext },
    });
  }
  private fillBoard(values: Record<string, unknown>) {
    // The sign is a box of its own, so its parts are set through its dataSource, keyed by their
    // names.
    this.getChildByName<Box>('board')!.dataSource = values;
  }
}

/** The rewards of a level, one per line. */
function linesOf({ unlockcard, showattr, lookattr, rwd }: PrestigeRow): string[] {
  // The cases stand in the order of showReward. The number of lines returned here also sets the
  // height of the sign.
  if (unlockcard) return [LT(UNLOCKS) + GetLB('cards_cp').getDetail(unlockcard)!.name];
  if (!showattr) {
    return thingsOf(rwd).map(({ baseInfo, dwCount }) => `${baseInfo.name}*${dwCount}`);
  }
  const prefix = LT(ATTRIBUTES).slice(0, 2);
  return AttrKind.GetStrToPair(lookattr).map(
    ({ type, value }) =>
      `${prefix}${AttrKind.GetAttrName(type)}+${AttrKind.GetAttrShowStr(type, value)}`,
  );
}
