// Whether a call fits what a module's specification declares.
import type { Any } from '@/phones/types';
import type { TypeAnnotation } from './readCodegen';

const isObject = (value: Any) => typeof value === 'object';
const isNumber = (value: Any) => typeof value === 'number';
const isString = (value: Any) => typeof value === 'string';

/**
 * Looks only at the kind of a value: a literal type takes any string, and an array also passes as
 * an object. Types that aren't listed here are accepted by `fits`.
 */
const checks: Record<string, (value: Any) => boolean> = {
  StringTypeAnnotation: isString,
  StringLiteralTypeAnnotation: isString,
  StringLiteralUnionTypeAnnotation: isString,
  NumberTypeAnnotation: isNumber,
  DoubleTypeAnnotation: isNumber,
  FloatTypeAnnotation: isNumber,
  Int32TypeAnnotation: isNumber,
  BooleanTypeAnnotation: value => typeof value === 'boolean',
  ArrayTypeAnnotation: value => Array.isArray(value),
  ObjectTypeAnnotation: isObject,
  GenericObjectTypeAnnotation: isObject,
  TypeAliasTypeAnnotation: isObject,
  FunctionTypeAnnotation: value => typeof value === 'function',
};

const isNullable = ({ type }: TypeAnnotation) => type === 'NullableTypeAnnotation';

/**
 * Removes one level of nullability, and returns other annotations as they are.
 */
export const unwrap = (annotation: TypeAnnotation): TypeAnnotation =>
  isNullable(annotation) ? annotation.typeAnnotation! : annotation;

/** What is wrong with a call, if anything is. `isExact` if arguments may not be left out, as on Android. */
export function checkCodegenCall(
  annotation: TypeAnnotation,
  values: unknown[],
  isExact: boolean,
): string | undefined {
  const params = unwrap(annotation).params ?? [];
  // Null and undefined are settled first, so the checks never see them. isObject relies on this,
  // as typeof null is 'object' too.
  const fits = ({ optional, typeAnnotation }: (typeof params)[number], value: Any) =>
    value === undefined || value === null
      ? optional || isNullable(typeAnnotation)
      : (checks[unwrap(typeAnnotation).type]?.(value) ?? true);
  // With two parameters and one argument, an exact call is wrong, since 1 isn't 2. Otherwise it
  // passes, and the second parameter isn't checked, even if it is required. An explicit undefined
  // counts as an argument and is checked.
  const isRight =
    (isExact ? values.length === params.length : values.length <= params.length) &&
    params.every((param, place) => (place >= values.length && !isExact) || fits(param, values[place]));
  const declared = params.map(param => {
    const type = unwrap(param.typeAnnotation).type.replace('TypeAnnotation', '');
    return `${param.name}: ${type}${isNullable(param.typeAnnotation) ? '?' : ''}`;
  });
  if (!isRight) return `it takes (${declared.join(', ')})`;
}
