/** The window of the login screen for the publisher's notices and agreements. */

import { classOf } from '#classes';
import { type Button, handler, http, type RequestOptions } from '#engine';
import type { Views } from '#views';

interface Announcement {
  /** Caption of its tab. */
  type: string;
  /** Rich text. */
  content: string;
}

/** Margin below the text, so that its last line isn't cut off. */
const MARGIN = 4;

export class NoticeBox {
  private _notice: readonly Announcement[] = [];
  /** Position and height of background and text while there are tabs. */
  private places: { y: number; height: number }[] = [];

  constructor(private readonly view: Views['preUI/denglu2']) {}

  created() {
    this.places = this.movable.map(({ y, height }) => ({ y, height }));
    const { tabNotice, btnConfirmNotice, imgCloseNotice, pNotice } = this.view;
    tabNotice.selectHandler = handler(this, this.noticeSelected);
    btnConfirmNotice.on('click', this, this.hide);
    imgCloseNotice.on('click', this, this.hide);
    pNotice.vScrollBar.changeHandler = handler(this, this.showArrow);
  }

  /** Requests the publisher's notices and shows them. */
  query(address: string) {
    http.get(address, {
      answer: 'json',
      done: handler(this, this.listed),
      failed: handler(this, this.listed),
    });
  }
  private listed(answer: unknown) {
    if (Array.isArray(answer) && answer.length) this.noticeBack(answer);
    else classOf('TipMsg').message('暂无公告');
  }

  /** Shows notices on up to four tabs; a single one needs no tabs. */
  noticeBack(notices: readonly Announcement[] | undefined, title = '公告') {
    const { view } = this;
    if (!notices?.length || view.destroyed) return;
    this._notice = notices;
    view.labNoticeTitle.text = title;
    for (const [i, tab] of (view.tabNotice.items as Button[]).entries()) {
      tab.visible = !!notices[i];
      tab.label = notices[i]?.type ?? '';
    }
    this.layOut(notices.length > 1);
    view.tabNotice.selectedIndex = -1;
    view.tabNotice.selectedIndex = 0;
    this.noticeVis = true;
  }

  /** Requests a text and shows it with a title. With `form` the request is a POST. */
  showNoticeText(address: string, title: string, form?: URLSearchParams) {
    const options: RequestOptions = {
      done: handler(this, this.gotText, [title]),
      failed: handler(this, this.textMissing),
    };
    if (form) http.post(address, form, options);
    else http.get(address, options);
  }
  private gotText(title: string, content: string) {
    this.noticeBack([{ type: title, content }], title);
  }
  private textMissing() {
    classOf('TipMsg').message('内容加载失败，请稍后再试');
  }

  set noticeVis(visible: boolean) {
    const { boxNotice, imgCloseNotice, ani1 } = this.view;
    boxNotice.visible = imgCloseNotice.visible = visible;
    if (visible) ani1.play();
    else ani1.stop();
  }
  private hide() {
    this.noticeVis = false;
  }

  private noticeSelected(index: number) {
    const notice = this._notice[index];
    if (!notice) return;
    const { labNotice, pNotice } = this.view;
    labNotice.innerHTML = notice.content;
    labNotice.height = labNotice.textHeight + MARGIN;
    pNotice.refresh();
    pNotice.scrollTo(0, 0);
    this.showArrow();
  }

  private get movable() {
    return [this.view.imgNotice, this.view.pNotice];
  }

  /** Without tabs the text also uses their space. */
  private layOut(hasTabs: boolean) {
    const { tabNotice } = this.view;
    const gained = hasTabs ? 0 : tabNotice.height;
    tabNotice.visible = hasTabs;
    for (const [at, node] of this.movable.entries()) {
      const { y, height } = this.places[at]!;
      node.y = y - gained;
      node.height = height + gained;
    }
  }

  /** Shows an arrow while there is more below. */
  private showArrow() {
    const { value, max } = this.view.pNotice.vScrollBar;
    this.view.imgNoticeArrow.visible = max - value > 1;
  }
}
