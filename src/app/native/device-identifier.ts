import { Phone } from './phone';

/** A text that identifies this device, or the empty text in a browser. */
export async function deviceIdentifier(phone: Phone): Promise<string> {
  const device = await phone.device();
  if (!device) return '';
  const { manufacturer, model, platform, sdkVersion, uuid } = device;
  return [manufacturer, model, platform, sdkVersion, uuid].join('');
}
