// Replaces expo-sqlite's link to Expo's developer tools, which looks in vain for their server.
export const registerDatabaseForDevToolsAsync = async () => {};
export const unregisterDatabaseForDevToolsAsync = async () => {};
