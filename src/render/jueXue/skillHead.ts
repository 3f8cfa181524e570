/** Draws the header shared by all windows for a unique skill. */

import type { Box, HTMLDivElement, Image, Label } from '#engine';
import { StrUtils } from '#utils/StrUtils';
import { nameIn } from '../tips/itemName';
import { knotsOf, pictureOf, type UniqueSkill } from './skills';

interface Head {
  boxDesc: Box;
  imgCtn: Image;
  labName: Label;
  labType: Label;
  boxKnots: Box;
  htmlDesc: HTMLDivElement;
}

const MIN_HEIGHT = 186;
const PADDING = 20;

export function drawHead(view: Head, skill: UniqueSkill) {
  const { boxDesc, imgCtn, labName, labType, boxKnots, htmlDesc } = view;
  // A skill without a table row still gets a header, with empty texts and quality 0.
  const { name = '', quality = 0, typeName = '', effDesc = '' } = skill.baseInfo ?? {};
  imgCtn.skin = pictureOf(skill);
  imgCtn.gray = !skill.qhLev;
  nameIn(labName, { name, quality });
  labType.text = typeName;
  boxKnots.dataSource = knotsOf(skill.qhLev, true);
  htmlDesc.innerHTML = StrUtils.FmtHtm(effDesc, '#5c3b38', 24);
  // Measured after the text is set, since its height depends on it. Text at y 90 with height 60
  // needs 170, so 186 is kept; with height 120 it needs 230.
  boxDesc.height = Math.max(MIN_HEIGHT, htmlDesc.y + htmlDesc.height + PADDING);
}
