// Test page with a long list and a screen that covers it.
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState, useSyncExternalStore } from 'react';
import { createRoot } from 'react-dom/client';
import { Settings } from '@/app/design/church/settings';
import { UuidListView } from '@/app/lists/TemplateListView';
import '@/platform/ui/screens';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';

const Stack = createStackNavigator();

const listeners = new Set<() => void>();
let talks = 500;

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

function List({ navigation }: { navigation: { navigate(name: string): void } }) {
  const [settings] = useState(() => new Settings());
  const count = useSyncExternalStore(subscribe, () => talks);
  const data = Array.from({ length: count }, (_, index) => ({ uuid: `${index}`, name: `Talk ${index}` }));
  return <UuidListView data={data} settings={settings} onRowPress={() => navigation.navigate('Talk')} />;
}

function publish(count: number) {
  talks = count;
  for (const listener of listeners) listener();
}

const Talk = ({ navigation }: { navigation: { goBack(): void } }) => (
  <>
    <TouchableOpacity accessibilityRole="button" onPress={() => publish(400)}>
      <Text>Take the last hundred away</Text>
    </TouchableOpacity>
    <TouchableOpacity accessibilityRole="button" onPress={() => navigation.goBack()}>
      <Text>Back to the list</Text>
    </TouchableOpacity>
  </>
);

createRoot(document.getElementById('root')!).render(
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="List" component={List} />
      <Stack.Screen name="Talk" component={Talk} />
    </Stack.Navigator>
  </NavigationContainer>,
);
