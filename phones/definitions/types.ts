// What the packages' native sources declare, as read from them.

export interface Parameter {
  name: string;
  /** In the language of the source. Empty where the source leaves it out. */
  type: string;
  isOptional: boolean;
}

export interface FunctionDefinition {
  isAsync: boolean;
  isStatic: boolean;
  /** Undefined where the source refers to a function elsewhere. */
  parameters?: Parameter[];
}

/** The definition of an Expo module, or of one of its classes. */
export interface ObjectDefinition {
  functions: Record<string, FunctionDefinition>;
  /** Properties and constants. */
  values: string[];
  /** Some values get their names only as the phone runs. */
  hasUnnamedValues: boolean;
}

export interface ViewDefinition extends ObjectDefinition {
  props: string[];
  events: string[];
}

export interface ExpoDefinition extends ObjectDefinition {
  /** Declares the module; below the project's folder. */
  file: string;
  classes: Record<string, ObjectDefinition>;
  views: Record<string, ViewDefinition>;
}
