/** The windows that many features share, one below the other. */

export default (
  <view width={750} height={1110} top={0} bottom={0}>
    <panel var="boxAll" width={750} top={0} bottom={0} vScrollBarSkin="">
      <vBox var="boxWindows" x={24} space={40} width={702} />
    </panel>
  </view>
);
