/*
 * Checks how the suggestion functions move, mark, bind and lock an airflow slider. The fixtures
 * differ mainly in whether `cfm` is filled, since that decides if a tonnage merely suggests steps
 * or limits them. Most tests pass the choice returned by one call into the next, as the dialog
 * does.
 */
import type { SliderItem } from '../settings/settingRows';
import {
  type AirflowChoice,
  autoSelect,
  chooseCfmPerTon,
  chooseTonnage,
  findClosestOption,
  isLocked,
  openingChoice,
  rangeError,
  suggestedSteps,
} from './airflowSuggestions';

/**
 * The value 5 and the factory option at step 6 differ on purpose here: a result of 6 proves a
 * return to the factory step, 5 an untouched slider.
 */
const item = (id: string): SliderItem => ({
  type: 'SLIDER',
  id,
  title: '',
  value: 5,
  isWarning: false,
  minValue: 1,
  maxValue: 10,
  ferMin: 3,
  ferMax: 7,
  options: [{ label: 'FACTORY\nDEFAULT', value: 6 }],
});
/**
 * The 5 Ton band ends at step 14, beyond the slider's 10. In `lowCoolingTonnage` the index is the
 * high step minus one, so high step 9 gives 7.
 */
const tonnageData = {
  highCoolingTonnage: [
    { label: '1.5 Ton', minHighStage: '2', maxHighStage: '4' },
    { label: '2 Ton', minHighStage: '4', maxHighStage: '8' },
    { label: '5 Ton', minHighStage: '9', maxHighStage: '14' },
  ],
  lowCoolingTonnage: [1, 1, 1, 2, 3, 4, 5, 6, 7, 8],
  lowHeatingTonnage: [],
};
const cfm = [400, 450, 500, 550, 600, 650, 700, 750, 800, 850];
const plain = { item: item('highCoolMode'), tonnageData, cfm: [] };
const deluxe = { ...plain, cfm };
const start: AirflowChoice = { value: 5 };

// 425 lies equally far from 400 and 450, and the lower step wins; 476 is 24 from 500 but 26 from
// 450.
test.each([
  [425, 1],
  [100, 1],
  [476, 3],
  [2000, 10],
])('the airflow closest to %i is that of step %i', (target, step) => expect(findClosestOption(cfm, target)).toBe(step));

test('a tonnage moves the slider to its highest step and marks its band', () => {
  const chosen = chooseTonnage(plain, start, '2 Ton');
  expect(chosen.value).toBe(8);
  expect(suggestedSteps(plain, chosen)).toEqual([4, 8]);
  // Step 2 lies outside the band of 4 to 8, yet without CFM values there is no error.
  expect(rangeError(plain, { ...chosen, value: 2 })).toBeUndefined();

  const withdrawn = chooseTonnage(plain, chosen, undefined);
  expect(withdrawn.value).toBe(6);
  expect(suggestedSteps(plain, withdrawn)).toBeUndefined();
});

test('a tonnage whose steps the slider lacks suggests nothing', () => {
  const chosen = chooseTonnage(plain, start, '5 Ton');
  // With a tonnage still chosen the slider stays put instead of going back to factory step 6.
  expect(chosen.value).toBe(5);
  expect(suggestedSteps(plain, chosen)).toBeUndefined();
});

test('with CFM a tonnage binds the slider, and CFM per ton fix it', () => {
  const chosen = chooseTonnage(deluxe, start, '2 Ton');
  expect(rangeError(deluxe, { ...chosen, value: 3 })).toBe(
    'Settings value should be within the range of 550 CFM/Ton and 750 CFM/Ton.',
  );
  expect(isLocked(deluxe, chosen)).toBe(false);

  // 2 tons at 325 make 650 CFM, which is step 6, and the band is one step to either side.
  const fixed = chooseCfmPerTon(deluxe, chosen, 325);
  expect(fixed.value).toBe(6);
  expect(suggestedSteps(deluxe, fixed)).toEqual([5, 7]);
  expect(isLocked(deluxe, fixed)).toBe(true);
  // 800 CFM is step 9, so even a calculated step can break the tonnage's limit of 8.
  expect(rangeError(deluxe, chooseCfmPerTon(deluxe, chosen, 400))).toContain('within the range');

  // Only the first eight airflows may be searched; 2000 CFM would otherwise give step 10.
  const narrow = { ...deluxe, item: { ...deluxe.item, maxValue: 8 } };
  expect(chooseCfmPerTon(narrow, { ...chosen, tonnage: '5 Ton' }, 400).value).toBe(8);

  const freed = chooseCfmPerTon(deluxe, fixed, undefined);
  expect([freed.value, isLocked(deluxe, freed)]).toEqual([8, false]);
});

test('CFM per ton without a tonnage leave the factory step', () => {
  const chosen = chooseCfmPerTon(deluxe, start, 350);
  expect([chosen.value, isLocked(deluxe, chosen)]).toEqual([6, false]);
  expect(chooseTonnage(deluxe, chosen, '2 Ton').value).toBe(7);
});

test('a low airflow follows the high one, and keeps its step when freed', () => {
  const low = { ...plain, item: item('lowCoolMode'), highStep: 9 };
  const followed = autoSelect(low, start, true);
  expect([followed.value, isLocked(low, followed)]).toEqual([7, true]);
  expect(autoSelect(low, followed, false)).toMatchObject({ value: 7, isAutoSelected: false });
  // Opening looks the low step up again from the high one, so the item's own value of 5 gives way
  // to 2.
  expect(openingChoice({ ...low, highStep: 4, kept: { isAutoSelected: true } }).value).toBe(2);
});

test.each([
  ['plain high cooling with a tonnage', plain, { tonnage: '2 Ton' }, 5],
  ['deluxe high cooling with a tonnage', deluxe, { tonnage: '2 Ton' }, 8],
  ['deluxe high cooling without one', deluxe, {}, 5],
])('opening %s starts at its step', (_, setting, kept, value) => {
  // Only the setting with CFM values moves to the top of the band on opening; the plain one keeps
  // its stored step.
  expect(openingChoice({ ...setting, kept }).value).toBe(value);
});

test.each([
  ['the designated steps of a heating airflow', { ...plain, item: item('highHeatMode') }, [3, 7]],
  ['none on deluxe cooling', { ...deluxe, item: item('lowCoolMode') }, undefined],
  ['none for the whole range', { ...plain, item: { ...item('highHeatMode'), ferMin: 1, ferMax: 10 } }, undefined],
])('the band without any choice: %s', (_, setting, steps) => expect(suggestedSteps(setting, start)).toEqual(steps));
