/** A unique skill that can be learned. */

import { Box } from '#engine';
import { pictureOf, type UniqueSkill } from '../../jueXue/skills';

export interface Lesson {
  skill: UniqueSkill;
  /** The player can't learn it yet. */
  gray: boolean;
  /** He has what it costs. */
  learn: boolean;
  /** It suits the hero. */
  rec: boolean;
}

export class SkillLearnBox extends Box {
  protected override showData(lesson: Lesson | null) {
    if (!lesson) return;
    const { skill, gray, learn, rec } = lesson;
    this.gray = gray;
    this.fillChildren({
      icon: pictureOf(skill),
      name: skill.baseInfo?.name ?? '',
      tip: { visible: !gray && learn },
      state: { visible: rec },
    });
  }
}
