/** What stands above a figure's head: its title. */

import { Node } from '#engine';
import { TitlePlaque } from '../../runtime/runtime/TitlePlaque';

/** How high the head of a figure reaches that nobody gave a height, and how far a title keeps off. */
const HEAD = 168;
const GAP = 3;
const SCALE = 0.7;
const BIG = 2;
const BIG_TOP = -984;

export class HeadInfoOver extends Node {
  private _titleID = 0;
  private titleIcon: TitlePlaque | undefined;

  constructor(private readonly figure: { tall: number }) {
    super();
  }

  changeTitle(title: number, isBig = false) {
    if (title === this._titleID) return;
    this._titleID = title;
    if (!title) {
      this.titleIcon?.destroy();
      this.titleIcon = undefined;
      return;
    }
    this.titleIcon ??= this.addIcon(isBig);
    this.titleIcon.dataSource = title;
    this.updatePos();
  }

  private addIcon(isBig: boolean): TitlePlaque {
    const icon = this.addChild(new TitlePlaque());
    icon.anchorX = 0.5;
    icon.scale(isBig ? BIG : SCALE);
    if (isBig) icon.top = BIG_TOP;
    return icon;
  }

  updatePos() {
    const icon = this.titleIcon;
    if (!icon || icon.top !== undefined) return;
    icon.y = -(this.figure.tall || HEAD) - icon.height * icon.scaleY - GAP;
  }
}
