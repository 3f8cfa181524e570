/** A line of somebody else in the chat. */

import { ChatMessage } from '#pieces';

export default <ChatMessage />;
