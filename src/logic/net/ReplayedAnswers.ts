/**
 * Collects answers that were in transit when the connection was lost. As the server can't know
 * which of them arrived, it sends them again before completing the login. The number behind
 * each answer identifies those that had arrived.
 */

export interface DecodedMessage {
  readonly code: string;
  readonly message: object;
}

export class ReplayedAnswers {
  private answers: DecodedMessage[][] = [];
  private answer: DecodedMessage[] = [];
  /** Numbers of the last answer that has ended, and of the last one that was taken. */
  private last = '';
  private taken = '';

  add(code: string, message: object) {
    this.answer.push({ code, message });
  }
  endAnswer(number = '') {
    if (this.answer.length) this.answers.push(this.answer);
    this.answer = [];
    // This one and those before it had arrived before the connection was lost.
    if (number && number === this.taken) this.answers = [];
    if (number) this.last = number;
  }
  /** Returns all collected answers and clears them. */
  take(): DecodedMessage[][] {
    this.endAnswer();
    const { answers } = this;
    this.taken = this.last;
    this.clear();
    return answers;
  }
  clear() {
    this.answers = [];
    this.answer = [];
    this.last = this.taken;
  }
}
