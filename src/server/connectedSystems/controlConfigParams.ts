import { buildConfiguration } from '@/platform/buildConfiguration';

/** Rules that the connected systems' back-end publishes as one document. Every part of it may be missing. */
export type ControlConfigParams = {
  /** `minRequiredVersion` is the lowest version of the app that may run, such as 5.4.1. */
  forceUpdateVersion?: { minRequiredVersion: string; featureDescription?: string };
};

/** Fetches the document anew at each call. Rejects when that fails. */
export async function getControlConfigParams(): Promise<{ data: ControlConfigParams }> {
  const response = await fetch(buildConfiguration.ORBIS_EDIT_CONFIG ?? '', { cache: 'no-store' });
  if (!response.ok) throw new Error(`The edit configuration answers ${response.status}`);
  return { data: await response.json() };
}
