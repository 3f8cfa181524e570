/** Draws the head that all windows about one unique skill have. */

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

const LOWEST = 186;
const BELOW = 20;

export function drawHead(view: Head, skill: UniqueSkill) {
  const { boxDesc, imgCtn, labName, labType, boxKnots, htmlDesc } = view;
  const { name = '', quality = 0, typeName = '', effDesc = '' } = skill.baseInfo ?? {};
  imgCtn.skin = pictureOf(skill);
  imgCtn.gray = !skill.qhLev;
  nameIn(labName, { name, quality });
  labType.text = typeName;
  boxKnots.dataSource = knotsOf(skill.qhLev, true);
  htmlDesc.innerHTML = StrUtils.FmtHtm(effDesc, '#5c3b38', 24);
  boxDesc.height = Math.max(LOWEST, htmlDesc.y + htmlDesc.height + BELOW);
}
