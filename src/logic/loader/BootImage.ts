/** Splash screen before the loading view, from pictures that are part of the page. */

import { Box, create, Image, Label, mainTimer, stage } from '#engine';
import { LT } from '#utils/StrUtils';
import { page } from '../plat/page';
import { TableBase } from '../tables/TableBase';

const TEXT_ABOVE_BOTTOM = 300;
const RIGHTS_ABOVE_BOTTOM = 80;

export class BootImage extends Box {
  private static me: BootImage | undefined;

  private readonly label = new Label();

  constructor(private readonly path: string) {
    super();
  }

  /** Shows a picture, or hides the current one. */
  static show(path?: string) {
    BootImage.me?.destroy();
    BootImage.me = path ? stage.addChild(create(BootImage, path)) : undefined;
  }

  created() {
    this.top = this.bottom = this.left = this.right = 0;
    const picture = this.addChild(new Image(this.path));
    picture.left = picture.right = picture.bottom = 0;

    this.label.left = this.label.right = 0;
    this.label.bottom = TEXT_ABOVE_BOTTOM;
    this.label.align = 'center';
    this.label.color = '#ffffff';
    this.addChild(this.label);

    if (page.bsRight) {
      const rights = this.addChild(new Image(page.bsRight));
      rights.centerX = 0;
      rights.bottom = RIGHTS_ABOVE_BOTTOM;
    }
    mainTimer.loop(300, this, this.ShowTipText);
    this.ShowTipText();
  }

  private ShowTipText() {
    const dots = Date.now() % 2 ? '' : '..';
    // After a restart, the texts are already loaded.
    const wait = TableBase.m_LoaderBaseFiles.has('String_cp') ? LT(101853) : '';
    this.label.text = `正在加载配置信息${dots}${wait}`;
  }
}
