/** The simulated modules use the same tables as the app, so every offset is written out here by hand. */
import * as blockDecoders from './blockDecoders';

/**
 * A plain object, so the tables below can pick a decoder by its name.
 */
const records = { ...blockDecoders };

/** Zeros, with the given bytes or texts at their offsets. */
function payload(size: number, parts: Record<number, number[] | string>) {
  const bytes = Array<number>(size).fill(0);
  for (const [at, part] of Object.entries(parts)) {
    const given = typeof part === 'string' ? [...Buffer.from(part)] : part;
    // Removes as many bytes as it puts in, so the size and the offsets after it stay the same. A
    // part that ran past the end would make the payload longer.
    bytes.splice(Number(at), given.length, ...given);
  }
  return bytes;
}

/** Each byte holds its own offset, so a field's value tells where it was read. */
const counting = Array.from({ length: 120 }, (_, offset) => offset);
/**
 * The high byte comes first. A word at offset 1 is made of the bytes 1 and 2, so it reads 1 * 256
 * + 2 = 258. A wrong offset, width or byte order would give another number.
 */
const wordAt = (offset: number) => offset * 256 + offset + 1;

/** "a b:2 - c" is a byte at 0, a word at 1 and, after a gap, a byte at 4. "@9" goes on at that offset. */
function fieldsOf(layout: string) {
  const values: Record<string, number> = {};
  let at = 0;
  // Splitting on any white space lets a layout run over several lines.
  for (const [name = '', width] of layout.split(/\s+/).map((field) => field.split(':'))) {
    if (name.startsWith('@')) at = Number(name.slice(1));
    else {
      // Any width yields the value of a two-byte word, so ":2" is the only width that a layout can
      // use.
      if (name !== '-') values[name] = width ? wordAt(at) : at;
      at += Number(width ?? 1);
    }
  }
  return values;
}

// A layout needs only the fields worth checking, with "@" jumping over the rest. The offsets must
// come from the record's definition on the wire and not from the decoders, or the test would agree
// with their mistakes.
test.each([
  [
    'table3Block10',
    `furnaceStyle recipeNumber:2 stagesOfHeat stagesOfCooling capacityType minHeatCapacity modelNumberHeatCap
     twoZoneModuleStatus refrigerantType motorType motorSize motorOneSWRev motorTwoContType`,
  ],
  [
    'table3Block13',
    `highestPriorityActiveDiagnosticCode @3 fourthHightestPriorityActiveDiagnosticCode
     @7 highestPriorityActiveDiagCodeType @13 seventhHightestPriorityActiveDiagCodeType`,
  ],
  [
    'loggedFault',
    `diagnosticCodeId hour minute day month year oat:2 oct:2 validity superheat dischargeTemp exvhPosition lineVoltage
     power:2 phaseAmp compressorRPM:2 fanRPM:2 vfdTripCode vfdErrorCode:2 vfdIPMTemperature
     @28 expansionCode dischargePressure:2 indoorAirFlow:2 suctionPressure`,
  ],
  [
    'table4Block10',
    `startingByte:2 numberOfBytes recipeSavedNTAG recipeValidNTAG recipeVersion:2 furnaceStyle furnaceStyle2
     @16 furnaceStyle10`,
  ],
  [
    'table4Block30',
    '@16 demandState heatFSMState secondaryInputs:2 secondaryOutputs:2 heatFSMTimer1:2 heatFSMTimer2:2',
  ],
  [
    'table6Block10',
    `@36 tripLevelsLimitDCOverVolt:2 @48 tripLevelsLimitIdCurrent:2 @80 compressorSpeedRPMStatus:2
     outdoorFanSpeedRPMStatus:2 @86 vfdfaultStatusErrorCode:2 vfdFaultStatusTripCode:2 @92 vfdStatusLevelsIdCurrent:2
     @97 statorHeatWattsStatusQLN vfdStatusLevelsDCLinkVolt:2 @106 vfdStatusLevelsIsCurrent:2 @112 vfdIPMTemperature:2`,
  ],
  [
    'btmTable7Block2',
    '@11 btmSwUpdateSupportedFlag btmAuthenticationSupportedFlag btmEncryptionSupportedFlag btmInstallationTimeout:2',
  ],
  [
    'pcmTable7Block2',
    '@11 pcmSwUpdateSupportedFlag @14 pcmInstallationTimeout:2 @27 vfdSwUpdateSupportedFlag @30 vfdInstallationTimeout:2',
  ],
  ['primaryControlTable7Block2', '@14 primaryInstallationTimeout:2 @27 secondarySwUpdateSupportedFlag'],
  [
    'table7Block4',
    `fwUpdateBusyFlag fwUpdateState fwUpdateStatus fwUpdateProgress fwUpdateFailureReason fwUpdateDownloadFailCount
     fwUpdateInstallationFailCount updateMajorVersionNumber updateMinorVersionNumber updateBuildVersionNumber`,
  ],
  ['table7Block6', 'fileTxReadyFlag fileTxSequenceNumber:2 fileTxProgress fileTxError'],
  [
    'table7Block10',
    `btmMajorVersionNumber btmMinorVersionNumber btmFileStatus @8 pcmMajorVersionNumber pcmMinorVersionNumber
     pcmFileStatus pcmInstallProgress @16 vfdMajorVersionNumber vfdMinorVersionNumber vfdFileStatus vfdInstallProgress`,
  ],
  [
    'table7Block10Deluxe',
    '@10 primaryFileStatus primaryInstallProgress @18 secondaryFileStatus secondaryInstallProgress',
  ],
  ['table7Block11', 'btmInstallCmd pcmInstallCmd vfdInstallCmd'],
  [
    'table8Block11',
    `btmAPIVersion btmQLNAddress controlBoardQLNAddress wallControlQLNAddress controlBoardDiscoveryStatus
     wallControlDiscoveryStatus`,
  ],
] as const)('the numbers of %s', (name, layout) => {
  // `counting` has 120 bytes, which covers the furthest field here, the word at 112. Fields that
  // the record has beyond the layout are ignored.
  expect(records[name](counting)).toMatchObject(fieldsOf(layout));
});

// Gives the offset where each text starts. A text ends where the next one in the object starts, so
// the entries must be in ascending order, and the number after them closes the last one.
test.each([
  [
    'table1Block4',
    {
      description: 0,
      deviceLocation: 24,
      softwareReleaseNumberChannel: 48,
      modelNumber: 64,
      factorySerialNumber: 84,
      unitSerialNumber: 96,
    },
    120,
  ],
  ['table3Block28', { diagnosticDescription: 2 }, 40],
  ['table4Block30', { softwarePartNumber: 0 }, 16],
  [
    'table6Block22',
    { compressorModelNumber: 0, compressorSerialNumber: 16, vfdModel: 32, vfdSoftwareVersion: 48, vfdSerialNumber: 64 },
    80,
  ],
  ['btmTable7Block2', { btmKsprNumber: 0 }, 11],
  ['pcmTable7Block2', { vfdKsprNumber: 16 }, 27],
] as const)('the texts of %s, each up to the next', (name, starts, end) => {
  // The pattern repeats after 37 characters, which shares no factor with the usual field widths of
  // 8 or 16, so texts within a block start with different characters. Four repeats make 148, more
  // than the longest block of 120.
  const letters = 'abcdefghijklmnopqrstuvwxyz0123456789!'.repeat(4);
  const texts = Object.entries(starts).map(([field, at], index, all) => [
    field,
    letters.slice(at, all[index + 1]?.[1] ?? end),
  ]);
  expect(records[name]([...Buffer.from(letters)])).toMatchObject(Object.fromEntries(texts));
});

test('temperatures have a status, a scale and a sign', () => {
  // A group is a status, a diagnostic code and a signed word. 4, 176 is 1200 / 16 = 75, and 255,
  // 168 is -88 / 16 = -5.5. The superheat at 12 has the finer scale: 10, 128 is 2688 / 256 = 10.5.
  // Status 2 has no name, so it decodes to undefined while its value is still given.
  const groups = {
    0: [1, 9, 4, 176],
    4: [2, 0, 255, 168],
    12: [4, 0, 10, 128],
    32: [5, 0, 0, 8],
    48: [0, 0, 2, 0, 1, 0, 7, 0],
  };
  expect(records.table3Block2(payload(56, groups))).toMatchObject({
    ...{ oatStatus: 'SC_VALID', dtcOat: 9, oatValue: 75 },
    ...{ octStatus: undefined, octValue: -5.5 },
    ...{ suctionSuperheatStatus: 'SC_OPEN', suctionSuperheatValue: 10.5 },
    ...{ therm1Status: 'SC_SHORT', therm1Value: 0.5 },
    ...{ suctionSaturationStatus: 'SC_NOT_VALID', suctionSaturationTemperature: 32 },
    dischargeSaturationTempterature: 112,
  });
});

test('lists of codes end where their bytes end', () => {
  const counts = records.table3Block14(Array<number>(200).fill(1));
  expect(Object.keys(counts).slice(-2)).toEqual(['nvCodes78Count', 'nvCodes79CodeId']);
  // An entry is a code and a two-byte count: 1, 44 is 256 + 44 = 300. The second count has one
  // byte left, and that byte alone is taken as its value.
  expect(records.table3Block15([7, 1, 44, 8, 2])).toEqual({
    nvCodes0CodeId: 7,
    nvCodes0LifetimeCount: 300,
    nvCodes1CodeId: 8,
    nvCodes1LifetimeCount: 2,
  });
  // The records follow the count at offset 0 and are 34 bytes long, so the third starts at 1 + 2 *
  // 34 = 69. Only its first byte is there, which is enough for its code.
  const history = records.table3Block23(payload(70, { 0: [9], 69: [17] }));
  // Keys that look like integers come first in JavaScript, so the count is listed last although it
  // is read from the first byte. Its 9 doesn't add records that have no bytes.
  expect(Object.keys(history)).toEqual(['0', '1', '2', 'numberOfCodesLogged']);
  expect(history).toMatchObject({ numberOfCodesLogged: 9, 2: { diagnosticCodeId: 17 } });
});
