// Base class of everything that reads or writes a database.
import type { BatchEntry, Value } from '@/platform/sqlite/types';
import { PerfTool } from './PerfTool';
import { SqliteDriver, type StatementResult } from './SqliteDriver';

export class SqlExecutor {
  readonly sqlDriver: SqliteDriver;
  readonly execClassName = this.constructor.name;
  readonly PerfTool = PerfTool;
  /** For developers: times each statement. */
  printTiming = false;
  functionName: string | undefined;

  constructor(dbName: string) {
    this.sqlDriver = new SqliteDriver(dbName);
  }

  executeSQL(sql: string, params?: Value[]): Promise<StatementResult> {
    return this.timed('executeSQL', () => this.sqlDriver.executeSQL(sql, params));
  }

  executeBatchSQL(statements: BatchEntry[]): Promise<true | undefined> {
    return this.timed('executeBatchSQL', () => this.sqlDriver.executeBatchSQL(statements));
  }

  close(): Promise<true | string> {
    return this.sqlDriver.close();
  }

  /** Names what the next statement is for, in place of the method's name. */
  setDebugFunctionName(name: string): void {
    if (this.printTiming) this.functionName = name;
  }

  private async timed<Result>(method: string, run: () => Promise<Result>): Promise<Result> {
    if (!this.printTiming) return run();
    const name = this.functionName ?? method;
    this.functionName = undefined;
    this.PerfTool.startTiming(this.execClassName, name);
    const result = await run();
    this.PerfTool.endTiming(this.execClassName, name);
    console.log(this.PerfTool.printTiming(this.execClassName, name));
    return result;
  }
}
