import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { NotesUserData } from '@/app/storage/userData/NotesUserData';
import { startWithoutUserData } from '@/app/storage/userData/userData.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { NoteBox } from './NoteBox';

const notes = new NotesUserData();
const field = () => screen.getByLabelText('Notes');
const stored = async () => (await notes.get('p'))?.map(({ text }) => text);

async function open() {
  render(<NoteBox uuid="p" />);
  await waitFor(() => expect(field().props.editable).toBe(true));
}

beforeEach(startWithoutUserData);

test('a note is kept when the field is left, and when the screen is', async () => {
  await open();
  fireEvent.changeText(field(), 'Bread');
  await act(async () => fireEvent(field(), 'blur'));
  await waitFor(async () => expect(await stored()).toEqual(['Bread']));

  fireEvent.changeText(field(), 'Bread and fish');
  screen.unmount();
  await waitFor(async () => expect(await stored()).toEqual(['Bread and fish']));

  await open();
  expect(field().props.value).toBe('Bread and fish');
});

test('a note that can’t be read is never written over, and one that can’t be saved says so', async () => {
  await notes.create({ uuid: 'p', text: 'Old' });
  fakeSqlite.failing.run = new Error('disk');
  render(<NoteBox uuid="p" />);
  await screen.findByText("Your notes can't be read.");
  screen.unmount();
  fakeSqlite.failing.run = undefined;

  await open();
  fireEvent.changeText(field(), 'New');
  fakeSqlite.failing.run = new Error('disk');
  await act(async () => fireEvent(field(), 'blur'));
  await screen.findByText("Your notes couldn't be saved.");
  fakeSqlite.failing.run = undefined;
  expect(await stored()).toEqual(['Old']);
  await act(async () => fireEvent(field(), 'blur'));
  await waitFor(async () => expect(await stored()).toEqual(['New']));
});
