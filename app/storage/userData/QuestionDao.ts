import type { BatchEntry } from '@/platform/sqlite/types';
import { AnswerDao, type PollAnswer } from './AnswerDao';
import type { ServerOption, ServerQuestion } from './message';
import { rowsOf } from './rowsOf';
import { UserDataDatabase } from './UserDataDatabase';

export interface PollQuestion {
  uuid: string;
  body: string | null;
  /** 1 once the user has answered. */
  answered: number;
  /** When that was, in milliseconds since 1970. */
  answered_at: string | null;
  answers: PollAnswer[];
}

export class QuestionDao extends UserDataDatabase {
  readonly answers = new AnswerDao();

  async get(uuid: string): Promise<PollQuestion | null> {
    const questions = rowsOf<Omit<PollQuestion, 'answers'>>(
      await this.executeSQL('SELECT * FROM questions WHERE uuid = ?', [uuid]),
    );
    const question = questions?.[0];
    const answers = question && (await this.answers.getAnswersForQuestion(question.uuid));
    return answers ? { ...question, answers } : null;
  }

  /** What the user has answered stays. With `execute` false the caller gets the statements instead. */
  save(question: ServerQuestion, options: readonly ServerOption[], execute?: true): Promise<true | undefined>;
  save(question: ServerQuestion, options: readonly ServerOption[], execute: false): BatchEntry[];
  save(question: ServerQuestion, options: readonly ServerOption[], execute = true) {
    const statements: BatchEntry[] = [
      {
        statement: `INSERT INTO questions (uuid, body) VALUES (?, ?)
          ON CONFLICT (uuid) DO UPDATE SET body = excluded.body`,
        params: [question.uuid, question.body],
      },
      ...options.map(({ uuid, text, count, question, position }) => ({
        statement: `INSERT INTO answers (uuid, text, count, question, position) VALUES (?, ?, ?, ?, ?)
          ON CONFLICT (uuid) DO UPDATE SET
            text = excluded.text, count = excluded.count,
            question = excluded.question, position = excluded.position`,
        params: [uuid, text, count, question, position],
      })),
    ];
    return execute ? this.executeBatchSQL(statements) : statements;
  }

  /** Stores the answered flag and the chosen option in one transaction. */
  setAnswered({ uuid }: { uuid: string }, option: { uuid: string }, response?: string | null) {
    return this.executeBatchSQL([
      {
        statement: 'UPDATE questions SET answered = 1, answered_at = ? WHERE uuid = ?',
        params: [Date.now(), uuid],
      },
      response ? this.answers.setSelectedResponseSQL(option, response) : this.answers.setSelectedSQL(option),
    ]);
  }
}
