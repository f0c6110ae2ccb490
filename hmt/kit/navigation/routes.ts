// The module's routes, for the compiler: a misspelled name or a wrong param fails the type check.
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

/**
 * Params by route name. Each stack adds its routes next to their names:
 * `declare module '@/hmt/kit/navigation/routes' { interface ModuleRoutes { GroupDetails: { groupId: number } } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: the stacks add their routes to it.
export interface ModuleRoutes {}

export type ModuleRouteName = keyof ModuleRoutes & string;

/** Params that every route may have. */
export interface CommonParams {
  /** The screen rises from the bottom and is closed instead of left. */
  isModal?: boolean;
}

export type ParamsOf<Name extends ModuleRouteName> = CommonParams &
  (ModuleRoutes[Name] extends undefined ? unknown : ModuleRoutes[Name]);

/** A screen gets most params from whoever opens it, and the rest from its stack. */
export type SomeParams<Name extends ModuleRouteName> = Partial<ParamsOf<Name>>;

type AnyParams = CommonParams | ModuleRoutes[ModuleRouteName];
type KeysOfEach<Params> = Params extends object ? keyof Params & string : never;
type ValueInEach<Params, Name extends string> = Params extends { [Key in Name]?: infer Value }
  ? Value
  : never;

/** The params that any route has. */
export type ParamName = KeysOfEach<AnyParams>;
export type ParamValue<Name extends ParamName> = NonNullable<ValueInEach<AnyParams, Name>>;

/** As the third element of a route, it presents the screen as a modal card. */
export const stackModalOptions: CommonParams = { isModal: true };

/** One screen of a stack. */
export type RouteTuple = {
  [Name in ModuleRouteName]: [
    name: Name,
    // biome-ignore lint/suspicious/noExplicitAny: a screen may take its navigation props or none.
    screen: ComponentType<any>,
    params?: SomeParams<Name>,
    options?: StackNavigationOptions,
  ];
}[ModuleRouteName];
