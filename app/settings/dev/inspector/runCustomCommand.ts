// Runs the commands that testers type in the inspector, such as "messages/load_messages".
import { call, type SagaGenerator } from 'typed-redux-saga';
import type { InspectorEntry } from '@/app/core/devTools';
import type { Command, CommandTable } from './command';
import { errorCommands } from './errorCommands';
import { messageCommands } from './messageCommands';
import { profileCommands } from './profileCommands';
import { withoutSecrets } from './withoutSecrets';

const commandTable: CommandTable = {
  profile: profileCommands,
  messages: messageCommands,
  errors: errorCommands,
};

type HelpTree = { [name: string]: HelpTree | Pick<Command, 'description' | 'exampleArgs'> };

const describe = ({ name, run: _, ...command }: Command, path: string) => {
  const query = new URLSearchParams(command.exampleArgs).toString();
  return [name, { ...command, exampleCommand: `${path}${name}${query && `?${query}`}` }] as const;
};

const createHelp = (table: CommandTable, path = ''): HelpTree =>
  Object.fromEntries(
    Object.entries(table).map(([group, content]) => {
      const groupPath = `${path}${group}/`;
      const isList = Array.isArray(content);
      return [
        group,
        isList
          ? Object.fromEntries(content.map(command => describe(command, groupPath)))
          : createHelp(content, groupPath),
      ];
    }),
  );

function findCommand(path: string): Command | undefined {
  const groups = path.split('/');
  const name = groups.pop();
  let found: CommandTable | Command[] | undefined = commandTable;
  for (const group of groups) {
    found = found && !Array.isArray(found) && Object.hasOwn(found, group) ? found[group] : undefined;
  }
  return Array.isArray(found) ? found.find(command => command.name === name) : undefined;
}

export function* runCustomCommand(text: string, show: (entry: InspectorEntry) => void): SagaGenerator<void> {
  if (!text || text === 'help') {
    const help = createHelp(commandTable);
    show({ name: 'All Actions', preview: JSON.stringify(help), value: help, isImportant: true });
    return;
  }
  const [path = '', query] = text.split('?', 2);
  const command = findCommand(path);
  if (!command) {
    show({ name: 'Error', preview: 'Custom action not found', value: text, isImportant: true });
    return;
  }
  const args = Object.fromEntries(new URLSearchParams(query));
  const result = withoutSecrets(yield* call(command.run, args));
  show({
    isImportant: true,
    value: '',
    ...result,
    name: path,
    preview: result.preview || JSON.stringify(result),
  });
}
