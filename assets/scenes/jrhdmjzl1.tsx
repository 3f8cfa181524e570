/** The festivals' pass, with a guest in front of its picture. */

import { PassPage } from '#pieces';

export default <PassPage onScene={<box var="Model" x={522} y={448} />} />;
