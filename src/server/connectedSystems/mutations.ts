/** What the app changes on customers' connected systems. The documents go out word for word, odd spellings included. */
import { type Documents, documents } from './documents';
import type { Command } from './protocol';

/** `code` tells the outcome, whatever the status of the web request. */
export type MutationResponse = {
  /**
   * It may be null, so callers decide by `code` and not by this text.
   */
  message: string | null;
  /** 200 when it was carried out, 503 when the device refused or didn't answer. */
  code: number;
  /** After a refusal the `name` of the first entry is the reason. Several changes answer without it. */
  data?: { id: string | null; name: string | null; value: string | null; description: string | null }[] | null;
};

/** Changed settings alone, each under its name in the configuration that the queries give. */
type Settings = Record<string, unknown>;

/** `id` is the serial number of the system's wall control, also where its units are meant. */
type Mutations = Documents<{
  /**
   * `openLiveConnection` notes the connection as open on 200, and also when the request fails,
   * because it may have taken effect without an answer. Any other code counts as not opened.
   */
  activateEcobeeControlBySerialNo: (sent: { id: string }) => MutationResponse;
  /**
   * Takes and answers the same as the call above, but `liveConnection` doesn't know of it: nothing
   * there times or closes what this one starts.
   */
  activateMQTTControlBySerialNo: (sent: { id: string }) => MutationResponse;
  /**
   * The fields go in one `params` object, since the document declares a single variable. It asks
   * for no `data`, so a refusal has only `message` to explain it.
   */
  addDealerControl: (sent: {
    params: { dealerId: string; serialNoOrEsn: string; controlState: string };
  }) => MutationResponse;
  /**
   * Unlike its neighbours, this one sends each field as a variable of its own. Of `data` the
   * document requests just `name` and `value`.
   */
  captureWrmaFeedback: (sent: {
    /**
     * This and the next five may be null or left out, as their variables are declared without an
     * exclamation mark.
     */
    name?: string | null;
    userEmail?: string | null;
    dealerId?: string | null;
    issueType?: string | null;
    comments?: string | null;
    subject?: string | null;
    /**
     * From here on the variables are required: if one is missing or null, GraphQL turns the
     * request down before the mutation runs.
     */
    deviceType: string;
    deviceOs: string;
    deviceModel: string;
    /**
     * The name lacks the m that `captureWrmaFeedback` has. Variables are matched by name, so it
     * must stay equal to `$wraVersion` in the document.
     */
    wraVersion: string;
  }) => MutationResponse;
  /**
   * A refusal comes back as a code and doesn't reject, so callers have to look at it.
   * `sendCommand` forgets an opened connection only when `DisconnectCommand` is answered with 200.
   */
  publishCommand: (sent: { id: string; data: { command: Command } }) => MutationResponse;
  /**
   * The values go out flat, numbers and booleans mixed. The test of the live readings spreads
   * `RUN_TEST_DEFAULTS` and then sets `cool_stage` to 1, so the full set is sent with one value
   * replaced.
   */
  runDiagnosticsTestBySerialNo: (sent: { id: string; data: Record<string, number | boolean> }) => MutationResponse;
  /**
   * The mutation is spelled with ELT and its input type in the document with ETL. Making them
   * alike on this side alone would break the request.
   */
  updateVelmoraELTWallControlConfigBySerialNo: (sent: {
    id: string;
    data: Settings;
    /**
     * Required like `data` and of the same input type, so it can't be left out even when a single
     * setting changes.
     */
    editParamsPrevValues: Settings;
  }) => MutationResponse;
  /**
   * The document asks for `data` here, so the reason of a refusal can be read from its first
   * entry.
   */
  updateEcobeeWallControlConfigBySerialNo: (sent: { id: string; data: Settings }) => MutationResponse;
  /**
   * `Settings` accepts any key, so TypeScript won't notice a misspelled one; GraphQL rejects a key
   * that the input type doesn't define. The answer has no `data`.
   */
  updateIduConfigBySerialNo: (sent: { id: string; data: Settings }) => MutationResponse;
  updateOduConfigBySerialNo: (sent: { id: string; data: Settings }) => MutationResponse;
  /**
   * The exception among the changes to a system: it is addressed by the system's id and not by a
   * serial number. The model, the serial number and the type of unit go together; the type allows
   * no partial change.
   */
  updateProductInfoBySystemId: (sent: {
    systemId: string;
    data: { modelNo: string; serialNo: string; unitType: string };
  }) => MutationResponse;
  updateWallControlConfigBySerialNo: (sent: { id: string; data: Settings }) => MutationResponse;
}>;

/**
 * Each key must equal the field that its document selects, because callers read the answer under
 * that name, as in `data?.publishCommand?.code`. The documents are plain text to TypeScript, so a
 * renamed variable has to be changed by hand in three places: in the type above, in the document's
 * declaration and where the field uses it.
 */
export const orbisMutations = documents<Mutations>({
  activateEcobeeControlBySerialNo: `
    mutation activateEcobeeControlBySerialNo($id: String!) {
      activateEcobeeControlBySerialNo(id: $id) {
        message
        code
        data { id name value description }
      }
    }
  `,
  activateMQTTControlBySerialNo: `
    mutation activateMQTTControlBySerialNo($id: String!) {
      activateMQTTControlBySerialNo(id: $id) {
        message
        code
        data { id name value description }
      }
    }
  `,
  addDealerControl: `
    mutation addDealerControl($params: AddDealerControlInput!) {
      addDealerControl(params: $params) {
        message
        code
      }
    }
  `,
  captureWrmaFeedback: `
    mutation captureWrmaFeedback(
      $name: String
      $userEmail: String
      $dealerId: String
      $issueType: String
      $comments: String
      $subject: String
      $deviceType: String!
      $deviceOs: String!
      $deviceModel: String!
      $wraVersion: String!
    ) {
      captureWrmaFeedback(
        name: $name
        userEmail: $userEmail
        dealerId: $dealerId
        issueType: $issueType
        comments: $comments
        subject: $subject
        deviceType: $deviceType
        deviceOs: $deviceOs
        deviceModel: $deviceModel
        wraVersion: $wraVersion
      ) {
        code message data { name value }
      }
    }
  `,
  publishCommand: `
    mutation publishCommand($id: String!, $data: CommandInput!) {
      publishCommand(id: $id, data: $data) {
        message
        code
        data { id name value description }
      }
    }
  `,
  runDiagnosticsTestBySerialNo: `
    mutation runDiagnosticsTestBySerialNo($id: String!, $data: DiagnosticsTestInputProps!) {
      runDiagnosticsTestBySerialNo(id: $id, data: $data) {
        message
        code
        data { id name value description }
      }
    }
  `,
  updateVelmoraELTWallControlConfigBySerialNo: `
    mutation updateVelmoraELTWallControlConfigBySerialNo(
      $id: String!
      $data: VelmoraETLWallControlConfigInputProps!
      $editParamsPrevValues: VelmoraETLWallControlConfigInputProps!
    ) {
      updateVelmoraELTWallControlConfigBySerialNo(id: $id, data: $data, editParamsPrevValues: $editParamsPrevValues) {
        message
        code
      }
    }
  `,
  updateEcobeeWallControlConfigBySerialNo: `
    mutation updateEcobeeWallControlConfigBySerialNo($id: String!, $data: EcobeeWallControlConfigInputProps!) {
      updateEcobeeWallControlConfigBySerialNo(id: $id, data: $data) {
        message
        code
        data { id name value description }
      }
    }
  `,
  updateIduConfigBySerialNo: `
    mutation updateIduConfigBySerialNo($id: String!, $data: IduConfigInputProps!) {
      updateIduConfigBySerialNo(id: $id, data: $data) {
        message
        code
      }
    }
  `,
  updateOduConfigBySerialNo: `
    mutation updateOduConfigBySerialNo($id: String!, $data: OduConfigInputProps!) {
      updateOduConfigBySerialNo(id: $id, data: $data) {
        message
        code
      }
    }
  `,
  updateProductInfoBySystemId: `
    mutation updateProductInfoBySystemId($systemId: String!, $data: ProductInputProps!) {
      updateProductInfoBySystemId(systemId: $systemId, data: $data) {
        message
        code
        data { id name value description }
      }
    }
  `,
  updateWallControlConfigBySerialNo: `
    mutation updateWallControlConfigBySerialNo($id: String!, $data: WallControlConfigInputProps!) {
      updateWallControlConfigBySerialNo(id: $id, data: $data) {
        message
        code
      }
    }
  `,
});
