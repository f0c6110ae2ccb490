// The simulated phone's home screen, shown while the app is in the background. Its icon reopens the app.
import { expo } from '@/app.json';
import { usePhone } from './usePhone';

export function HomeScreen() {
  const { phone, state } = usePhone();
  const { badge, icon } = state.left;
  return (
    <div className="home">
      <button type="button" onClick={phone.foreground} aria-label={`Open ${expo.name}`}>
        <span className="icon" aria-hidden="true">
          {badge > 0 && <span className="badge">{badge}</span>}
        </span>
        {icon ? `${expo.name} (${icon})` : expo.name}
      </button>
    </div>
  );
}
