/*
 * Shows text fields, selects, check boxes, switches, radio buttons and pickers against real state,
 * so that pressing one changes what is drawn. The state lives in the one section component, and
 * several examples share a value: a change made in one shows up in the others bound to it. Lists
 * of choices are built once, outside the component, and keep their identity between renders.
 * Disabled samples get fixed values and handlers that do nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '../buttons/IconButton';
import { Checkbox } from '../inputs/Checkbox';
import { DropDown } from '../inputs/DropDown';
import { ErrorLine } from '../inputs/ErrorLine';
import { LightInput } from '../inputs/LightInput';
import { Radio } from '../inputs/Radio';
import { RadioButtonGroup } from '../inputs/RadioButtonGroup';
import { SegmentedControl } from '../inputs/SegmentedControl';
import { Select } from '../inputs/Select';
import { TextInput } from '../inputs/TextInput';
import { ToggleButton } from '../inputs/ToggleButton';
import { ValuePicker } from '../inputs/ValuePicker';
import { Example } from './Example';

/**
 * Index 7 gives the label `QZ96M007B12B3`. With indexes 0 to 499, three padded digits keep the
 * labels equally long and distinct.
 */
const models = Array.from({ length: 500 }, (_, index) => ({
  label: `QZ96M${String(index).padStart(3, '0')}B12B3`,
  value: index,
}));
/**
 * 25 becomes `{ label: '25 Miles', value: 25 }`; the first select names its choice by that number,
 * not by the label.
 */
const distances = [10, 25, 50, 100].map((value) => ({ label: `${value} Miles`, value }));
const tonnages = [2, 2.5, 3, 3.5, 4].map((value) => ({ label: `${value} Ton`, value }));
/**
 * Each string is both the caption and the stored value, so `indexOf` has to turn the stored one
 * back into a position.
 */
const profiles = ['Home', 'Away', 'Wake', 'Sleep'];
const setups = [
  { label: 'Factory Settings', value: 'factory', description: 'Default factory settings (recommended)' },
  { label: 'Custom Settings', value: 'custom', description: 'Customize your thermostat settings manually' },
];

export function InputsSection() {
  // Only the Username field is tied to this. The two light inputs get no `value`, just a
  // placeholder or a starting text.
  const [text, setText] = useState('');
  // One id serves both dropdowns, so at most one of `first` and `second` can match it. Null
  // matches neither, which is how both start.
  const [openId, setOpenId] = useState<string | null>(null);
  // Shared by two check boxes and all three switches. The second box shows the opposite and
  // negates what it reports: ticking it passes true, stores false and so clears the first box.
  const [isOn, setIsOn] = useState(true);
  // Drives the ready-made group and the radios built by hand below it. The group reports a whole
  // option, of which only `value` is kept; each single radio stores its own value.
  const [setup, setSetup] = useState('factory');
  const [tonnage, setTonnage] = useState(3);
  // 'Home' gives index 0. A name absent from `profiles` would give -1.
  const [profile, setProfile] = useState('Home');
  // Written by the two filled selects and both dropdowns, and shown in the caption of the last
  // example. A distance arrives as `25 miles`, a model as `model 7`, a dropdown choice as its
  // label, such as `3 Ton`.
  const [chosen, setChosen] = useState('');

  return (
    <>
      <Example title="Text fields">
        <TextInput label="Username" value={text} onChangeText={setText} />
        <LightInput placeholder="Enter Zip Code" inputMode="numeric" />
        <LightInput
          label="Password"
          defaultValue="secret"
          secureTextEntry
          right={<IconButton icon="eye" label="Show" onPress={() => {}} />}
          error
        />
        <ErrorLine text="This password is too short." />
        <TextInput label="Disabled" value="Can't be changed" disabled />
      </Example>
      <Example title="Select">
        <Select selectList={distances} selected={25} onChange={(value) => setChosen(`${value} miles`)} />
        <Select selectList={models} placeholder="500 models" onChange={(value) => setChosen(`model ${value}`)} />
        <Select selectList={[]} placeholder="An empty list" onChange={() => {}} />
      </Example>
      <Example title="Check boxes">
        <Checkbox label="Remember Me" checked={isOn} onPress={setIsOn} />
        <Checkbox label="Enable Face ID" checked={!isOn} onPress={(isChecked) => setIsOn(!isChecked)} />
        <Checkbox label="Disabled" checked disabled onPress={() => {}} />
      </Example>
      <Example title="Switch">
        <ToggleButton value={isOn} onChange={setIsOn} />
        <ToggleButton value={isOn} onChange={setIsOn} activeText="F°" inActiveText="C°" />
        <ToggleButton value={isOn} onChange={setIsOn} bgColor="#D7DEE5" />
      </Example>
      <Example title="Radio buttons">
        <RadioButtonGroup value={setup} options={setups} onChange={(option) => setSetup(option.value)} />
        <View role="radiogroup">
          {setups.map(({ label, value }) => (
            <Radio key={value} label={label} isSelected={value === setup} onPress={() => setSetup(value)} />
          ))}
          <Radio label="Disabled" isSelected={false} disabled onPress={() => {}} />
        </View>
      </Example>
      <Example title="Segmented control">
        <SegmentedControl values={profiles} selectedIndex={profiles.indexOf(profile)} onValueChange={setProfile} />
      </Example>
      <Example title="Value picker">
        <ValuePicker label="Tonnage" items={tonnages} selectedValue={tonnage} onChange={setTonnage} />
      </Example>
      <Example title={`Two dropdowns, one open at a time. Chosen: ${chosen}`}>
        {['first', 'second'].map((id) => (
          <DropDown
            key={id}
            {...{ id, openId, setOpenId }}
            items={tonnages}
            placeholder="Select Tonnage"
            onChange={({ label }) => setChosen(label)}
          />
        ))}
      </Example>
    </>
  );
}
