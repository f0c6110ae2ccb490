import type { BatchEntry } from '@/platform/sqlite/types';
import { rowsOf } from './rowsOf';
import { UserDataDatabase } from './UserDataDatabase';

/** An option of a poll question. */
export interface PollAnswer {
  uuid: string;
  text: string | null;
  /** How many have chosen it, as the server says. */
  count: string | null;
  question: string;
  position: number | null;
  /** 1 for the option that the user chose. */
  selected: number;
  /** What the user wrote. */
  response: string | null;
}

export class AnswerDao extends UserDataDatabase {
  async getAnswersForQuestion(questionUuid: string) {
    return rowsOf<PollAnswer>(
      await this.executeSQL('SELECT * FROM answers WHERE question = ?', [questionUuid]),
    );
  }

  setSelectedSQL({ uuid }: { uuid: string }): BatchEntry {
    return { statement: 'UPDATE answers SET selected = 1 WHERE uuid = ?', params: [uuid] };
  }

  setSelectedResponseSQL({ uuid }: { uuid: string }, response: string): BatchEntry {
    return {
      statement: 'UPDATE answers SET selected = 1, response = ? WHERE uuid = ?',
      params: [response, uuid],
    };
  }
}
