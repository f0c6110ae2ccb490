/** Colors of churches in stories and fixtures. */
export const CustomColors = {
  TENANT_GREEN: '#1FBBA6',
  TENANT_PURPLE: '#6a66f4',
} as const;
