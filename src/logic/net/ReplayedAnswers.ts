/**
 * Answers that were on their way when the line was lost. The server says them again before it lets the player in, with a sign of
 * life behind each, as it can't know which of them were heard.
 */

/** A message as it was decoded. */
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
  /** Gives all of them, once. */
  take(): DecodedMessage[][] {
    this.endAnswer();
    const { answers } = this;
    this.answers = [];
    return answers;
  }
}
