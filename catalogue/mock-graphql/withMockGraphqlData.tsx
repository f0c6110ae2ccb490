// Decorators that give every story a GraphQL client without a server, and a store in which somebody is signed in.
import { ApolloProvider } from '@apollo/client/react';
import { configureStore } from '@reduxjs/toolkit';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { global as globalReducer } from '@/app/core/store/global';
import { designFeature } from '@/app/design/feature';
import { type Client, setClient } from '@/app/giving/graphql/client';
import { defaultProfile, profileReducer, saveProfile } from '@/app/profile/profile';
import { radios } from '@/catalogue/engine/knobs';
import { makeDecorator } from '@/catalogue/engine/stories';
import { useInterval } from '@/lib/hooks/useInterval';
import { QueryState } from './mockLink';
import { type MockOptions, useMockGraphqlClient } from './useMockGraphqlClient';

interface Props {
  options: MockOptions;
  state: QueryState;
  getStory(): ReactNode;
  children?(client: Client): ReactNode;
}

function createSignedInStore() {
  const store = configureStore({
    reducer: { ...designFeature.slices, global: globalReducer, profile: profileReducer },
    middleware: defaults => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  store.dispatch(saveProfile({ ...defaultProfile, isAnonymous: false }));
  return store;
}

/** Gives the client to Apollo's hooks, and to the components that wait for the app's own. */
function MockGraphqlProvider({ mockClient, children }: { mockClient: Client; children: ReactNode }) {
  useLayoutEffect(() => {
    setClient(mockClient);
    return () => setClient(undefined);
  }, [mockClient]);
  return <ApolloProvider client={mockClient}>{children}</ApolloProvider>;
}

function MockData({ options, state, getStory, children }: Props) {
  const { mockClient } = useMockGraphqlClient({ ...options, state });
  const [store] = useState(createSignedInStore);
  return (
    <Provider store={store}>
      <MockGraphqlProvider mockClient={mockClient}>{getStory()}</MockGraphqlProvider>
      {children?.(mockClient)}
    </Provider>
  );
}

export const withMockGraphqlDataNative = makeDecorator<MockOptions>({
  name: 'withMockGraphqlDataNative',
  parameterName: 'mockGraphqlDataNative',
  wrapper: (getStory, _, { options }) => (
    <MockData options={options} state={QueryState.Data} getStory={getStory} />
  ),
});

/** For a catalogue outside the phone: its users choose how the server answers, and its snapshots wait for the data. */
export const withMockGraphqlData = makeDecorator<MockOptions>({
  name: 'withMockGraphqlData',
  parameterName: 'mockGraphqlData',
  wrapper: (getStory, _, { options }) => (
    <MockData options={options} state={radios('State', QueryState, QueryState.Data)} getStory={getStory}>
      {client => <LoadedMark client={client} />}
    </MockData>
  ),
});

declare global {
  var wendrel: { __STORYLOADED__?: boolean } | undefined;
}

/** Tells whoever takes a snapshot that all queries of the story are answered. */
function LoadedMark({ client }: { client: Client }) {
  const [isLoaded, setIsLoaded] = useState(false);
  useInterval(
    () => {
      const queries = [...client.getObservableQueries('active')];
      if (queries.some(query => query.getCurrentResult().loading)) return;
      globalThis.wendrel = { ...globalThis.wendrel, __STORYLOADED__: true };
      setIsLoaded(true);
    },
    50,
    !isLoaded,
  );
  return null;
}
