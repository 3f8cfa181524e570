/** A unique skill that can be learned. */

import { Box } from '#engine';
import { pictureOf, type UniqueSkill } from '../../jueXue/skills';

export interface Lesson {
  skill: UniqueSkill;
  /** The player can't learn it yet. */
  gray: boolean;
  /** The player can pay for it. */
  learn: boolean;
  /** Recommended for the hero. */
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
