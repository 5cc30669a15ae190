/** The two questions to the warranty service, as SOAP messages. */
import { buildConfiguration } from '@/platform/buildConfiguration';

/**
 * The namespace of the service's elements, by default in one message and under the prefix `typ` in
 * the other. A missing setting must not put the word "undefined" into it.
 */
const types = `${buildConfiguration.WARRANTY_SERVICE_URL ?? ''}/entitlement/product/service/types`;
/**
 * A namespace is compared as a text and never fetched, so it has to stay exactly as it is.
 */
const soap = 'http://schemas.xmlsoap.org/soap/envelope/';

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&apos;' };
/**
 * Replaces all signs in one pass, so the ampersands it brings in aren't escaped again: "<1&2>"
 * becomes "&lt;1&amp;2&gt;". A sign added to the pattern needs its entry in `entities`, or it
 * stays as it is.
 */
const escapeXml = (text: string) => text.replace(/[&<>"']/g, (sign) => entities[sign] ?? sign);

/** Asks what the warranty of a unit covers. */
export const warrantyEntitlementHeader = (serialNumber: string) =>
  `<soap:Envelope xmlns:soap="${soap}" xmlns="${types}">
  <soap:Body>
    <EntitlementRequest>
      <version>1.0</version>
      <sourceSystemName>Ext</sourceSystemName>
      <sourceSystemVersion></sourceSystemVersion>
      <serviceAdministrator>92</serviceAdministrator>
      <serialNumber>${escapeXml(serialNumber)}</serialNumber>
      <firstName/>
      <lastName/>
      <phone/>
      <serviceContractNumber/>
      <purchaseDate/>
      <purchasedFrom/>
    </EntitlementRequest>
  </soap:Body>
</soap:Envelope>`;

/** Asks what has been repaired under warranty. */
export const warrantyLookupHeader = (serialNumber: string) =>
  `<soapenv:Envelope xmlns:soapenv="${soap}" xmlns:typ="${types}">
  <soapenv:Body>
    <typ:ServiceHistoryRequest>
      <typ:version></typ:version>
      <typ:sourceSystemName></typ:sourceSystemName>
      <typ:sourceSystemVersion></typ:sourceSystemVersion>
      <typ:serviceAdministrator>92</typ:serviceAdministrator>
      <typ:modelNumber></typ:modelNumber>
      <typ:serialNumber>${escapeXml(serialNumber)}</typ:serialNumber>
    </typ:ServiceHistoryRequest>
  </soapenv:Body>
</soapenv:Envelope>`;
