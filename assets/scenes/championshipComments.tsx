/** What people call out over a championship's page. */

export default <view width={750} height={170} left={0} right={0} y={176} mouseEnabled={false} />;
