// Web implementation of UserDefaults: the simulator's panel shows the values.
import { phone } from '@/platform/simulated/phone';
import { forIosOnly } from './forIosOnly';

export const UserDefaults = forIosOnly(phone.state.os, {
  setObjectForKey(value, key) {
    phone.ask('userDefaults', 'setObjectForKey', value, key);
    phone.leave({ userDefaults: { ...phone.state.left.userDefaults, [key]: value } });
  },
  removeObjectForKey(key) {
    phone.ask('userDefaults', 'removeObjectForKey', key);
    const { [key]: _removed, ...userDefaults } = phone.state.left.userDefaults;
    phone.leave({ userDefaults });
  },
  stringForKey: async key => phone.state.left.userDefaults[key],
});
