// The simulated phone's home screen, shown while the app is in the background. Its icon reopens the app.
import { expo } from '@/app.json';
import churchIcons from '@/platform/appIcon/churchIcons.json';
import { usePhone } from './usePhone';

const files = new Map(Object.values(churchIcons).map(({ name, file }) => [name, file.split('/').at(-1)]));

export function HomeScreen() {
  const { phone, state } = usePhone();
  const { badge, icon } = state.left;
  return (
    <div className="home">
      <button type="button" onClick={phone.foreground} aria-label={`Open ${expo.name}`}>
        <span
          className="icon"
          aria-hidden="true"
          style={{ backgroundImage: `url("/simulator/${files.get(icon ?? '') ?? 'icon.png'}")` }}
        >
          {badge > 0 && <span className="badge">{badge}</span>}
        </span>
        {expo.name}
      </button>
    </div>
  );
}
