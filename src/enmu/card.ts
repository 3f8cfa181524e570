/** Heroes: camps, jobs and line-ups. */

import { resPath } from '#logic/loader/resTypes';
import { CommonColor } from '#utils/CommonColor';
import { LT } from '#utils/StrUtils';
import { textOf } from './textOf';
import type { ValueOf } from './ValueOf';

export class CardCampType {
  static readonly Camp_Null = -1;
  /** The player's own character. */
  static readonly Camp_ZhuJue = 0;
  static readonly Camp_PengKe = 1;
  static readonly Camp_ChuanQi = 2;
  static readonly CardCampType_JieTou = 3;
  static readonly CardCampType_YIN = 4;
  static readonly CardCampType_YANG = 5;
  /** Substitutes only; they count as any camp. */
  static readonly CardCampType_HUNDUN = 6;

  static readonly CardCampType_NORMALNUM = 7;
  static readonly CardCampType_CAMPNUM = 7;
  static readonly CardCampType_ENUMMAX = 7;
  static readonly CardCampType_MAX = 10;

  // Groups of camps, for requirements.
  static readonly CardCampType_TONGYONG = 100;
  static readonly CardCampType_ALL = 101;
  static readonly CardCampType_NORMALFOR = 102;
  static readonly CardCampType_YINJIAYANG = 103;

  // Displayed camps, which may differ from those used in fights.
  static readonly FakeCamp1 = 1;
  static readonly FakeCamp2 = 2;
  static readonly FakeCamp3 = 3;
  static readonly FakeCamp4 = 4;
  static readonly FakeCamp5 = 5;
  /** Camps with a tab above hero lists, which follow the tab for all. */
  static readonly FakeCampArr = [1, 2, 3, 4, 5] as const;

  static readonly CardCampType_YINYANGARRAY = [5, 4] as const;
  static readonly CardCampType_NORMAL_ARRAY = [1, 0, 2, 3] as const;
  static readonly CardCampType_CAMPARRAY = [1, 2] as const;
  static readonly CardCampType_ALLCAMP_ARRAY = [101, 1, 0, 2, 3, 5, 4, 6] as const;
  static readonly CardCampType_SORTED_CAMPARRAY = [4, 5, 1, 0, 2, 3] as const;
  static readonly CardCampType_SPE_CAMP = [6] as const;
  static readonly ITEM_CAMP = [101, 1, 0, 2, 3, 5, 4, 6, 103, 102] as const;

  static isNor(camp: number): boolean {
    return camp === CardCampType.Camp_PengKe || camp === CardCampType.Camp_ChuanQi;
  }

  static getCampNameInLocalText(camp: number): string {
    return textOf(campNames, camp);
  }
  /** Returns the name used in requirements. */
  static getCampStr(camp: number): string {
    return textOf(campLongNames, camp);
  }
  /** Returns the icon of a displayed camp. */
  static getFakeCampIcon(camp: number): string {
    return shownCampIcons[camp] ?? '';
  }
  static pictureOf(camp: number): string {
    return resPath('uiBaseImg', CardCampType.getFakeCampIcon(camp));
  }
  static getCampIconName(camp: number): string {
    return campIcons[camp] ?? '';
  }
  static getCampButtonRes(camp: number): string {
    return isFighting(camp) ? `btn_job${camp}.png` : '';
  }
  static getBackGroundImage(camp: number): string {
    return isFighting(camp) ? `yxbg${camp}.jpg` : (groupBackgrounds[camp] ?? '');
  }
  /** Returns the status that displays a camp's bonus in fights; 0 for none. */
  static getCampBuffID(camp: number): number {
    return isFighting(camp) ? 700000 + camp * 10000 : 0;
  }
}

/** Whether it is a single camp, not a group. */
function isFighting(camp: number): boolean {
  return camp >= CardCampType.Camp_ZhuJue && camp <= CardCampType.CardCampType_YANG;
}

const campNames = {
  0: 101804,
  1: 101805,
  2: 101806,
  3: 101807,
  4: 101808,
  5: 101809,
  6: '助战',
  101: 101810,
};
const campLongNames = {
  0: 101938,
  1: 101939,
  2: 101940,
  3: 101941,
  4: 101942,
  5: 101943,
  6: '助战',
  101: 101944,
  103: 200439,
};
const shownCampIcons: Record<number, string> = {
  [-1]: 'ALL.png',
  0: 'zhujiao.png',
  1: 'zhenying.png',
  2: 'zhenying1.png',
  3: 'zhenying2.png',
  4: 'zhenying3.png',
  5: 'zhenying4.png',
  6: 'zhenying6.png',
  101: 'ALL.png',
};
const campIcons: Record<number, string> = {
  [-1]: 'ALL.png',
  0: 'zhujiao.png',
  1: 'zhenying4.png',
  2: 'zhenying5.png',
  3: 'zhenying1.png',
  4: 'zhenying3.png',
  101: 'ALL.png',
};
const groupBackgrounds: Record<number, string> = {
  6: 'yxbg6.jpg',
  101: 'yxbg0.jpg',
  102: 'bg_sixiang.png',
  103: 'yxbg6.jpg',
};

export class CardJobDefine {
  /** Tank. */
  static readonly CJ_RUNDUN = 0;
  /** Warrior. */
  static readonly CJ_ZHANSHI = 1;
  /** Mage. */
  static readonly CJ_FASHI = 2;
  /** Support. */
  static readonly CJ_FUZHU = 3;
  static readonly CJ_JobMax = 4;

  /** Order of the tabs above hero lists; 4 is for all jobs. */
  static readonly cardListOrder = [4, 1, 2, 3, 0] as const;
  static readonly AllJob = [0, 1, 2, 3] as const;

  /** "坦克", "战士", "法师" or "辅助". */
  static nameOf(job: number): string {
    const name = [101812, 101813, 101814, 101815][job];
    return name ? LT(name) : '';
  }
  static pictureOf(job: number): string {
    return resPath('uiAtlasClip', 'heroList', CardJobDefine.getIcon(job));
  }
  static getIcon(job: number): string {
    return ['tan.png', 'zhan.png', 'fa.png', 'fu.png'][job] ?? '';
  }
  static GetModIcon(job: number): string {
    return ['img_ta1.png', 'img_zhan1.png', 'img_fa1.png', 'img_fu1.png'][job] ?? '';
  }
  /** Returns the text colour for a job; `duty` counts from 1. */
  static getDutyColor(duty: number): string {
    const { DUTY1, DUTY2, DUTY3, DUTY4 } = CommonColor;
    return [DUTY1, DUTY2, DUTY3, DUTY4][duty - 1] ?? '';
  }
}

/** Line-ups that a player can set up. */
export class CardFormatDefine {
  static readonly CardFormatDefine_Normal = 0;
  static readonly CardFormatDefine_PVP_ATTACK = 1;
  static readonly CardFormatDefine_PVP_DEFENSE = 2;
  static readonly CardFormatDefine_TEMP_FEISHENG = 3;
  static readonly CardFormatDefine_TEMP_STORY = 4;
  static readonly CardFormatDefine_GRABE = 5;
  static readonly CardFormatDefine_TEMP_GEM = 6;
  static readonly CardFormatDefine_Max = 5;
  static readonly CardFormatDefine_LianYuTa = 7;
  static readonly CardFormatDefine_ShiLianTa = 8;
  static readonly NCFT_SF_ATTACK = 9;
  static readonly NCFT_SF_DEF1 = 10;
  static readonly NCFT_SF_DEF2 = 11;
  static readonly NCFT_SF_DEF3 = 12;
  static readonly CardFormatDefine_ClanFight = 13;
  static readonly CardFormatDefine_Beauty = 14;

  /** The line-up displayed for other players. */
  static m_SelectedFormation = 0;

  static getFmtName(formation: number): string {
    const names = {
      0: 100461,
      2: 100408,
      5: 100462,
      6: 102065,
      7: 200483,
      8: 100464,
      9: 100463,
    };
    return textOf(names, formation);
  }
}

/** Line-ups for fights between players: attacker and defender. */
export const { CardFormatDefine_PVP_ATTACK: ATTACK, CardFormatDefine_PVP_DEFENSE: DEFENCE } =
  CardFormatDefine;

/** Line-ups of modes that accept heroes of all kinds. */
export class FullFormationDef {
  static readonly FF_UnEnd = 0;
  /** Expedition. */
  static readonly FF_YuanZheng = 1;
  static readonly FF_Story = 3;

  static getName(formation: number): string {
    return LT(formation === 0 ? 100705 : formation === 1 ? 100706 : 100704);
  }
}

/** Operations on a single hero. */
export const CardOperateType = {
  LOCK: 0,
  UNLOCK: 1,
  SHARE: 2,
} as const;
export type CardOperateType = ValueOf<typeof CardOperateType>;
