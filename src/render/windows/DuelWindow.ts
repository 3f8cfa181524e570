/**
 * Shared window: the result of a duel. Closes after a countdown, unless the player opens the
 * statistics or the mode lets it stay.
 */

import { mainTimer } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { cStr } from '#utils/RichTextUtils';
import { type Taps, type Views, view } from '#views';
import type { Seen } from '../runtime/runtime/PlayerHead';
import { LOST, signed, WON } from '../runtime/runtime/ReportRow';
import { SharedWindow } from './SharedWindow';

export interface Duellist {
  name: string;
  head: Seen;
}

/**
 * One entry of the line of changes: a word, the new value and, if given, the difference that led
 * to it.
 */
interface Change {
  word: string;
  value: number | string;
  change?: number;
}

export interface DuelResult {
  isWon: boolean;
  own: Duellist;
  foe: Duellist;
  /** Changed values: `{ word: '积分', value: 1878, change: 18 }`. */
  changes?: readonly Change[];
  items?: readonly EntityItem[];
}

const SECONDS = 8;
const TITLES = { won: '胜利', lost: '落败' };
const DONE = '确定';
const GREEN = '#1c6b40';
const RED = '#b01c28';
const INK = '#5c3b38';
const BETWEEN = '　　';
const THING = 84;

export abstract class DuelWindow<Data = unknown> extends SharedWindow<
  Views['duelWindow'],
  DuelResult,
  Data
> {
  /**
   * A mode that lets the window stay overrides this with false. It is read at each opening, when
   * the subclass has already set its own value.
   */
  protected readonly closesByItself: boolean = true;
  /**
   * Remaining seconds. Zero means that no countdown is running, and the button then shows no
   * number.
   */
  private left = 0;

  constructor() {
    super(view('duelWindow'));
  }

  /** Opens the fight's statistics; the button is hidden if undefined. */
  protected showStatistics?(): void;
  /** Replays the fight; the button is hidden if undefined. */
  protected playAgain?(): void;

  override Opened() {
    this.left = this.closesByItself ? SECONDS : 0;
    // The first tick comes after a second, so the button shows 8 at once, then 7 down to 1, and
    // the eighth tick closes the window.
    if (this.left) mainTimer.loop(1000, this, this.countDown);
    super.Opened();
    this.drawTime();
  }
  override Closed() {
    // The player may close the window early. The timer would otherwise go on and call TurnOff on a
    // closed window.
    mainTimer.clear(this, this.countDown);
  }
  private countDown() {
    this.left--;
    if (this.left) this.drawTime();
    else this.TurnOff();
  }
  private drawTime() {
    this.uiView!.btnDone.label = this.left ? `${DONE} ${this.left}` : DONE;
  }
  /** Stops the countdown, so that the player has to close the window. */
  private stopCountdown() {
    mainTimer.clear(this, this.countDown);
    this.left = 0;
    this.drawTime();
  }

  protected fill({ isWon, own, foe, changes = [], items = [] }: DuelResult) {
    const lay = this.uiView!;
    lay.labTitle.text = isWon ? TITLES.won : TITLES.lost;
    lay.headOwn.dataSource = own.head;
    lay.headFoe.dataSource = foe.head;
    lay.labOwn.text = own.name;
    lay.labFoe.text = foe.name;
    lay.sealOwn.skin = isWon ? WON : LOST;
    lay.sealFoe.skin = isWon ? LOST : WON;
    lay.htmlChange.innerHTML = changes.map(changeText).join(BETWEEN);
    // Makes the list just as wide as its items, with gaps only between them. Three items with a
    // spacing of 10 give 3 * 94 - 10 = 272.
    lay.listRwd.width = items.length * (THING + lay.listRwd.spaceX) - lay.listRwd.spaceX;
    lay.listRwd.array = [...items];
    // A button appears only if the subclass defines the matching method.
    lay.btnStatus.visible = !!this.showStatistics;
    lay.btnRe.visible = !!this.playAgain;
  }

  protected override taps(): Taps<'duelWindow'> {
    return {
      btnDone: this.TurnOff,
      btnStatus: () => {
        // Comes first, so that the window doesn't close while the player is reading.
        this.stopCountdown();
        this.showStatistics?.();
      },
      btnRe: () => {
        this.TurnOff();
        this.playAgain?.();
      },
    };
  }
}

function changeText({ word, value, change = 0 }: Change): string {
  // A change of 18 is added in green and one of -18 in red; zero or a missing change adds nothing
  // after the value.
  const by = change ? cStr(` ${signed(change)}`, change < 0 ? RED : GREEN, 28) : '';
  return cStr(`${word} `, INK, 24) + cStr(value, INK, 32) + by;
}
