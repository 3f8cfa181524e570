/** The shared windows with sample content. Also shows how little code a feature's window needs. */

import { Box, create, type View } from '#engine';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Gift } from '#render/runtime/runtime/GiftRow';
import { BestThreeWindow } from '#render/windows/BestThreeWindow';
import { DuelWindow } from '#render/windows/DuelWindow';
import { FightWindow } from '#render/windows/FightWindow';
import { GiftWindow } from '#render/windows/GiftWindow';
import { LogWindow, said, stressed } from '#render/windows/LogWindow';
import { RankingWindow } from '#render/windows/RankingWindow';
import { RefundWindow } from '#render/windows/RefundWindow';
import { ReportWindow } from '#render/windows/ReportWindow';
import { view } from '#views';

const items = () => thingsOf('207012_10|300501_1|421016_50');
const seen = (headId: number, level: number) => ({ headId, level });
/**
 * The windows below take different parts of this list, so its order and length matter: the first
 * two names, those from the fourth on, those from the fifth on, or all eight.
 */
const people = ['齐天', '听雪', '归海', '虎啸', '半夜磨刀', '奶茶三分糖', '隔壁老张', '一颗土豆'];

/**
 * Like the other classes here, it supplies its content through shown and leaves the action empty,
 * so that fight has no effect.
 */
class BeforeFight extends FightWindow {
  protected shown() {
    // The keys are seat numbers: heroes 0 to 4 get 0, 2, 4, 6 and 8. With fewer heroes there are
    // just fewer entries. The same team object serves both sides.
    const team = Object.fromEntries(
      EntityCardMgr.getMe()
        .Cards.slice(0, 5)
        .map((hero, at) => [at * 2, hero]),
    );
    const foe = { name: '敲钟人', power: 71000, team };
    return { title: '第109层', insid: 1012, rewards: items(), own: team, foe };
  }
  protected fight() {}
}

class Gifts extends GiftWindow {
  protected shown() {
    const steps: Partial<Gift>[] = [
      { state: 'done' },
      { state: 'ready', have: 20, need: 20 },
      { state: 'open', have: 24, need: 40 },
      { state: 'locked' },
    ];
    // The digit 0 follows the number, so the titles run from 10 to 40. The step is spread last and
    // would override title or items if it had them.
    const gifts = steps.map((step, at) => ({ title: `通过${at + 1}0层`, items: items(), ...step }));
    return { title: '层数目标', gifts: gifts as Gift[] };
  }
}

class Refund extends RefundWindow {
  protected shown() {
    const text = '等级归零，返还以下材料';
    // The const assertion keeps price a pair; otherwise its type would widen to an array of any
    // length.
    return { title: '重铸', text, items: items(), sure: '重铸', price: [2, 50] as const, pause: 3 };
  }
  protected goOn() {}
}

class Ranking extends RankingWindow {
  /**
   * Typed as number on purpose: a readonly field set to 0 would get the literal type 0, and Prizes
   * could not override it with 1.
   */
  protected readonly page: number = 0;
  override Draw() {
    super.Draw();
    // Read while drawing and not in a constructor, because the field of a subclass is set only
    // after the constructor of its parent has run.
    this.uiView!.tabPage.selectedIndex = this.page;
  }
  protected shown() {
    const rows = people.map((name, i) => ({
      rank: i + 1,
      name,
      note: `${98 - i}级`,
      value: `${3480 - i * 120}分`,
      head: 1901 + (i % 2),
    }));
    const rwds = '2_50|207012_1|300501_1';
    const ends = [1, 2, 3, 10, 50, 100];
    // Turns the last ranks into ranges that join without gaps: 1 to 1, 2 to 2, 3 to 3, 4 to 10, 11
    // to 50, 51 to 100. Before the first entry there is none, so 0 stands in and the first range
    // begins at 1.
    const prizes = ends.map((last, at) => ({
      param1: (ends[at - 1] ?? 0) + 1,
      param2: last,
      rwds,
    }));
    // Rank 26 lies outside the eight rows, so the player's own entry is given separately.
    const own = { rank: 26, name: '空山流光', note: '57级', value: '1860分', head: 1902 };
    return { title: '竞技排行', rows, own, prizes, when: '每天21:00由邮件发放' };
  }
}
class Prizes extends Ranking {
  protected override readonly page = 1;
}

class BestThree extends BestThreeWindow {
  protected shown() {
    // Only two places are filled. The second gets 3360 points, level 97 and 886 times, and is the
    // one already done.
    const places = people.slice(0, 2).map((name, i) => ({
      name,
      value: `${3480 - i * 120}分`,
      person: seen(1902, 98 - i),
      times: 1286 - i * 400,
      isDone: i === 1,
    }));
    return { title: '三甲', places, left: 2 };
  }
  protected worship() {}
}

class Reports extends ReportWindow {
  protected shown() {
    // Five reports, won in turn by own and foe, starting with own. The points follow the winner:
    // 18 for a victory, -9 for a defeat.
    const reports = people.slice(3).map((name, i) => ({
      own: seen(1902, 57),
      foe: seen(1901, 55 + i),
      name,
      note: `${i + 1}小时前`,
      winner: i % 2 ? ('foe' as const) : ('own' as const),
      points: i % 2 ? -9 : 18,
      play: { run() {} } as never,
    }));
    return { title: '战报', reports };
  }
}

class Lines extends LogWindow {
  protected shown() {
    // Each time is 4000 less than the one before, so the latest line comes first.
    const lines = people.slice(4).map((name, at) => ({
      time: 1_900_000_000 - at * 4000,
      text: said('从 ') + stressed(name) + said(' 手里夺来星夜碎片'),
    }));
    return { title: '战报', nothing: '一切安好', lines };
  }
}

class Duel extends DuelWindow {
  protected override showStatistics() {}
  protected override playAgain() {}
  protected shown() {
    return {
      isWon: true,
      own: { name: '空山流光', head: seen(1902, 57) },
      foe: { name: '不败小石', head: seen(1901, 55) },
      changes: [
        { word: '积分', value: 1878, change: 18 },
        { word: '连胜', value: 3 },
      ],
      items: items(),
    };
  }
}

export class Windows extends view('demo/windows') {
  override created() {
    super.created();
    const all = [BeforeFight, Gifts, Refund, Ranking, Prizes, BestThree, Reports, Lines, Duel];
    for (const Window of all) this.boxWindows.addChild(framed(new Window()));
  }
}

/** Shows a window without the stage manager. */
function framed(
  window: BeforeFight | Gifts | Refund | Ranking | BestThree | Reports | Lines | Duel,
): Box {
  const lay: View = create(window.uiClass as new () => View);
  // Defines the view on the window object itself, which works even where a class offers uiView
  // only as a getter. This must precede InitLay and Draw: Ranking, for one, reads uiView while
  // drawing.
  Object.defineProperty(window, 'uiView', { value: lay });
  window.InitLay();
  window.Draw();
  const box = new Box();
  // The height is read after Draw, so that any change made by drawing counts.
  box.size(702, lay.height);
  box.addChild(lay);
  return box;
}
