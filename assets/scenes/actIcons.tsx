/** The icons of activities above the hunt: what can be bought at the left, events at the right. */

import { FoldButton, Icon } from '#pieces';
import { tagFor } from '#scene/tagFor';
import { eventIcons, shopIcons } from '../icons';

const GridBox = tagFor('render.runtime.runtime.GridBox', 'box');

export default (
  <view width={750} height={300} mouseThrough>
    <GridBox var="boxLT1" x={8} mouseThrough>
      {shopIcons.map(Icon)}
    </GridBox>
    <GridBox var="boxRT1" x={234} mouseThrough>
      {eventIcons.map(Icon)}
    </GridBox>
    <FoldButton x={666} />
  </view>
);
