// The simulated phone's photo library: a sheet with demo pictures, which also offers this computer's files.
import './library.css';
import { showDialog } from '@/platform/alert/showDialog.web';

export const showLibrary = (pictures: { label: string; url: string }[]) =>
  new Promise<string | undefined>(resolve => {
    const cancel = { text: 'Cancel', style: 'cancel', onPress: () => resolve(undefined) } as const;
    const dialog = showDialog('Photos', undefined, [cancel], { cancelable: true }, 'sheet library');
    const choose = (url: string) => {
      dialog.close();
      dialog.remove();
      resolve(url);
    };

    const grid = document.createElement('section');
    for (const { label, url } of pictures) {
      const button = Object.assign(document.createElement('button'), {
        type: 'button',
        onclick: () => choose(url),
      });
      button.append(Object.assign(document.createElement('img'), { src: url, alt: label }));
      grid.append(button);
    }

    // The sheet stays open meanwhile, so that cancelling the computer's file dialog returns to it.
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: 'image/*',
      hidden: true,
    });
    input.onchange = () => {
      const file = input.files?.[0];
      if (file) choose(URL.createObjectURL(file));
    };
    const fromComputer = Object.assign(document.createElement('button'), {
      type: 'button',
      textContent: 'From this computer',
      onclick: () => input.click(),
    });

    dialog.querySelector('h2')?.after(grid, input);
    dialog.querySelector('div')?.prepend(fromComputer);
    grid.querySelector('button')?.focus();
  });
