// The system dialog behind the cast and AirPlay buttons: it lists the devices that the phone can play on.
import { televisionName } from './television';
import { useDialogFocus } from './useDialogFocus';
import { usePhone } from './usePhone';

const speakerName = 'Kitchen speaker';

interface Option {
  label: string;
  isCurrent?: boolean;
  choose(): void;
}

export function DevicePicker({ kind }: { kind: 'cast' | 'airPlay' }) {
  const { phone, state } = usePhone();
  const dialog = useDialogFocus();
  const pickers: Record<typeof kind, { title: string; options: Option[] }> = {
    cast: state.isCasting
      ? { title: televisionName, options: [{ label: 'Disconnect', choose: () => phone.cast(false) }] }
      : { title: 'Cast to', options: [{ label: televisionName, choose: () => phone.cast(true) }] },
    airPlay: {
      title: 'AirPlay',
      options: [undefined, speakerName].map(speaker => ({
        label: speaker ?? 'iPhone',
        isCurrent: speaker === state.airPlaySpeaker,
        choose: () => phone.airPlay(speaker),
      })),
    },
  };
  const { title, options } = pickers[kind];
  return (
    <div
      ref={dialog}
      role="dialog"
      aria-labelledby="devicePicker"
      tabIndex={-1}
      className="question"
      onKeyDown={({ key }) => key === 'Escape' && phone.closeDevicePicker()}
    >
      <p id="devicePicker">{title}</p>
      {options.map(({ label, isCurrent, choose }) => (
        <button
          key={label}
          type="button"
          className="button"
          aria-current={isCurrent}
          onClick={() => {
            phone.closeDevicePicker();
            choose();
          }}
        >
          {label}
          {isCurrent && <span aria-hidden="true"> ✓</span>}
        </button>
      ))}
      <button type="button" className="button" onClick={phone.closeDevicePicker}>
        Cancel
      </button>
    </div>
  );
}
