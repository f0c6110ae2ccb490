/** iOS UserDefaults: values that iOS shows or reads outside the app. On Android each call only warns. */
export interface UserDefaultsBridge {
  setObjectForKey(value: string, key: string): void;
  removeObjectForKey(key: string): void;
  stringForKey(key: string): Promise<string | undefined>;
}
