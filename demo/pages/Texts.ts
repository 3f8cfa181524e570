/** Labels, rich text with links, and typed text. */

import { mainTimer } from '#engine';
import { view } from '#views';
import { toast } from '../toast';

const NEWS = `<span style='color:#b93434;font-size:30px'>论剑大会</span>今晚<span style='color:#2d8858'>20:00</span>开启，
前<span style='color:#7845ab;font-size:32px'>100</span>名获得<img src='ui/baseImg/heXin.png'></img>橙色灵石。<br/>
名字里的 &lt;括号&gt; 只是文字。<br/>点<a href='event:arena?3'>这里</a>报名，或看看<a href='event:rules'>规则</a>。`;

const STORY =
  "山门外落了一夜的雪。<br/>师父说：<span style='color:#b93434'>“剑不是用来赢的。”</span><br/>你还没来得及回答，钟声就响了。";

export class Texts extends view('demo/texts') {
  override created() {
    super.created();
    // The template literal contains the line breaks of the source; without them, only the br tags
    // break lines.
    this.htmlNews.innerHTML = NEWS.replaceAll('\n', '');
    this.htmlNews.on('link', null, toast);
    this.htmlStory.innerHTML = STORY;
    this.btnAgain.on('click', this, this.tell);
    this.on('display', this, this.tell);
  }

  private tell() {
    // Hides the whole text, so that typing starts over from the first character.
    this.htmlStory.shownCount = 0;
    mainTimer.loop(60, this, this.nextSign);
  }

  private nextSign() {
    const { htmlStory } = this;
    // Counts up before comparing, so the tick that shows the last character also ends the loop.
    // The timer is cleared with the same caller and method that tell passed to loop.
    if (++htmlStory.shownCount >= htmlStory.characters.length) mainTimer.clear(this, this.nextSign);
  }
}
