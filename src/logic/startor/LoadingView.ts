/**
 * The loading screen: progress bar, current step, link to restart, and information about the
 * publisher.
 */

import { mainTimer } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { cStr, linkStr } from '#utils/RichTextUtils';
import { view } from '#views';
import type { ChannelInfo } from '../plat/channelInfo';
import { PlatformInterface } from '../plat/PlatformInterface';
import { uncover } from './cover';
import { type Line, showPublication } from './publication';

const WHITE = '#ffffff';
const RED = '#ff9d8a';
/**
 * Minimum time for which the page's cover stays over the view, and maximum while the picture is
 * loading, in ms.
 */
const COVERED = 600;
const MAX_COVERED = 8000;
/** Number of frames to wait, as slow devices take longer to draw the picture than to load it. */
const DRAWN = 2;

/** Size of the background picture. */
const PICTURE = { width: 750, height: 1624, heroes: 0.72 };

const LEAD = cStr('如果无法进入游戏，', WHITE) + linkStr('可点击这里刷新', 'reload', '#b7f718');

/** Hard-coded, as the table of texts isn't loaded yet. */
const titles: Record<Line, string> = {
  publishName: '出版单位',
  operName: '运营单位',
  isbn: '版号',
  authNo: '审批文号',
  softName: '著作权人',
  softNo: '著作号',
};

export class LoadingView extends view('preUI/denglu4') {
  /** The latest information from the platform. */
  banHaoConf: ChannelInfo | undefined;
  /** A step has failed and loading has stopped. */
  private hasFailed = false;

  override created() {
    super.created();
    this.once('display', this, this.shown);
    this.on('resize', this, this.fit);
    this.on('click', this, this.tapped);
  }

  /** Shows a step; a failed one in a different colour. */
  showStep({ desc, progress, curDoor, maxDoor, failed }: LocalEvents['BCShowProGress']) {
    const filled = this.imgPorgBg.width * ((progress + curDoor - 1) / maxDoor);
    this.imgProg.width = filled;
    this.imgLight.x = this.imgPorgBg.x + filled - this.imgLight.width / 2;
    this.labDesc.innerHTML = LEAD + cStr(` ${desc}`, failed ? RED : WHITE);
    this.hasFailed = failed;
    if (failed) uncover();
    this.imgYBTip.visible = LoginDefine.s_NewPlayer;
  }

  /** Shows the available information about the publisher. */
  channelChk(info: ChannelInfo | undefined) {
    if (!info) return;
    this.banHaoConf = info;
    showPublication(this, info, (line) => titles[line]);
  }

  /** The link is small, so after a failure a tap anywhere works. */
  private tapped() {
    if (this.hasFailed) this.labDesc.emit('link', 'reload');
  }

  private shown() {
    this.fit();
    mainTimer.once(COVERED, this, this.begin);
    mainTimer.once(MAX_COVERED, null, uncover);
  }

  private begin() {
    if (!this.hasFailed) this.channelChk(PlatformInterface.getMe().m_isbnObj);
    if (this.imgBg.source) this.showPicture();
    else this.imgBg.once('loaded', this, this.showPicture);
  }
  private showPicture() {
    mainTimer.onceFrame(null, uncover, [], DRAWN);
  }

  /**
   * The picture fills windows of any shape, with the heroes at the same height as on the login
   * screen.
   */
  private fit() {
    const { width, height, heroes } = PICTURE;
    const scale = Math.max(1, this.width / width, this.height / height);
    this.imgBg.scale(scale);
    this.imgBg.centerY = (1 - scale) * (heroes - 0.5) * height;
  }
}
