/**
 * Converts the decoded body of a message to the record that the game uses. A new instance is
 * created for each message.
 */
export interface ICmdCustomizer {
  CusCopy(body: never): object;
}

export type Customizer = new () => ICmdCustomizer;
