/**
 * Collects answers that were in transit when the connection was lost. As the server can't know
 * which of them arrived, it sends them again before completing the login, each followed by a
 * heartbeat.
 */

export interface DecodedMessage {
  readonly code: string;
  readonly message: object;
}

export class ReplayedAnswers {
  private answers: DecodedMessage[][] = [];
  private answer: DecodedMessage[] = [];

  add(code: string, message: object) {
    this.answer.push({ code, message });
  }
  endAnswer() {
    if (this.answer.length) this.answers.push(this.answer);
    this.answer = [];
  }
  /** Returns all collected answers and clears them. */
  take(): DecodedMessage[][] {
    this.endAnswer();
    const { answers } = this;
    this.answers = [];
    return answers;
  }
}
