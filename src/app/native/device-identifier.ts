import { Phone } from './phone';

/** One text that tells this device from others; empty where there is no phone. */
export async function deviceIdentifier(phone: Phone): Promise<string> {
  const device = await phone.device();
  if (!device) return '';
  const { manufacturer, model, platform, sdkVersion, uuid } = device;
  return [manufacturer, model, platform, sdkVersion, uuid].join('');
}
