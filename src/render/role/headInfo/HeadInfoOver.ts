/** The title above a figure's head. */

import { Node } from '#engine';
import { TitlePlaque } from '../../runtime/runtime/TitlePlaque';

/** Default height of a figure, and distance of the title above it, in px. */
const DEFAULT_HEIGHT = 168;
const GAP = 3;
const SCALE = 0.7;
const BIG_SCALE = 2;
/**
 * Fixed position of big titles, which don't follow the figure's height.
 */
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
    // `isBig` only counts when the plaque is created. A later title keeps the size until title 0
    // has removed the plaque.
    this.titleIcon ??= this.addIcon(isBig);
    this.titleIcon.dataSource = title;
    this.updatePos();
  }

  private addIcon(isBig: boolean): TitlePlaque {
    const icon = this.addChild(new TitlePlaque());
    icon.anchorX = 0.5;
    icon.scale(isBig ? BIG_SCALE : SCALE);
    if (isBig) icon.top = BIG_TOP;
    return icon;
  }

  updatePos() {
    const icon = this.titleIcon;
    // Big titles have `top` set and keep that position.
    if (!icon || icon.top !== undefined) return;
    // Upwards is negative. For a figure 200 tall and a plaque 60 high at scale 0.7, y is -200 - 42
    // - 3 = -245.
    icon.y = -(this.figure.tall || DEFAULT_HEIGHT) - icon.height * icon.scaleY - GAP;
  }
}
