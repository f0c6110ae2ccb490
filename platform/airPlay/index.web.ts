// Web implementation of AirPlay: the route is chosen in the simulated phone's picker.
import { phone } from '@/platform/simulated/phone';
import { createAirPlay, simulateRoute } from './createAirPlay';

export const airPlay = createAirPlay({
  isAvailable: () => phone.state.os === 'ios',
  watch(report) {
    let speaker = phone.state.airPlaySpeaker;
    report(simulateRoute(speaker));
    return phone.subscribe(() => {
      if (speaker === phone.state.airPlaySpeaker) return;
      speaker = phone.state.airPlaySpeaker;
      report(simulateRoute(speaker));
    });
  },
});
