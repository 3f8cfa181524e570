/** A lesson to read. */

import { RichText, Window } from '#pieces';

/**
 * The panel's height comes from its top and bottom; the text's width of 606 has to match the
 * panel's.
 */
export default (
  <view width={690} height={860} centerX={0} centerY={0}>
    <Window width={690} title="攻略" cross>
      <panel var="area" x={42} top={92} bottom={40} width={606} vScrollBarSkin="">
        <RichText var="htmlCotent" width={606} fontSize={27} lineHeight={38} leading={0} />
      </panel>
    </Window>
  </view>
);
