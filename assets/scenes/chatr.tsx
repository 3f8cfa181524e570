/** A line of the player himself in the chat. */

import { ChatMessage } from '#pieces';

export default <ChatMessage isOwn />;
