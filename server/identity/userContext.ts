// Validates the user context, which every request but the token refresh carries.
import { type Check, hasOnly, isNumber, isOptional, isText } from '@/server/wrongCall';

export interface UserContextRecord {
  app: { app_id: string };
  anonymous_identity?: string;
}

export const isUserContext: Check = hasOnly({
  app: hasOnly({ app_id: isText, device_id: id => id === null || isText(id) }),
  mobile_app: hasOnly({
    operating_system: isText,
    operating_system_version: isText,
    device_manufacturer: isText,
    device_model: isText,
    device_unique_id: isText,
    app_name: isText,
    app_version: isText,
  }),
  location: hasOnly({ longitude: isOptional(isNumber), latitude: isOptional(isNumber) }),
  organization: hasOnly({ key: isText }),
  olson_timezone: isText,
  anonymous_identity: isOptional(isText),
});
