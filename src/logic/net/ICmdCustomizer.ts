/** Turns the decoded body of a message into the record that the game reads; each message gets a new one. */
export interface ICmdCustomizer {
  CusCopy(body: never): object;
}

export type Customizer = new () => ICmdCustomizer;
