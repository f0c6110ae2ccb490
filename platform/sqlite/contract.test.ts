import { sqlite } from '.';
import { contract } from './contract';
import { fakeSqlite } from './index.fake';

afterAll(fakeSqlite.restart);

test.each(contract)('$name', async ({ run, gives }) => expect(await run(sqlite)).toEqual(gives));
