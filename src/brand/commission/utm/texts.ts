/*
 * Holds the default wording for the link parameters and loads the Chinese wording through a
 * dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * KEY12 to KEY20 label the choices in `typeOptions`, where KEY19 gets a number appended, as in
 * "UID" + 2. KEY10 and KEY22 are the refusals of `problemOf`; its test looks for "Fill in" and
 * "Use only" in them, so rewording those parts breaks it.
 */
export const t = defineTexts(
  {
    TOOLS_UTM_SETTING_KEY1:
      "These parameters are added to your address whenever somebody follows a partner's link, so that your analytics know where the visit came from.",
    TOOLS_UTM_SETTING_KEY2: 'Save',
    TOOLS_UTM_SETTING_KEY3: 'Parameter',
    TOOLS_UTM_SETTING_KEY4: 'Value',
    TOOLS_UTM_SETTING_KEY5: 'Add parameter',
    TOOLS_UTM_SETTING_KEY6: 'Custom parameter',
    TOOLS_UTM_SETTING_KEY7: 'Value',
    TOOLS_UTM_SETTING_KEY8: 'Actions',
    TOOLS_UTM_SETTING_KEY9: 'Preview',
    TOOLS_UTM_SETTING_KEY10: 'Fill in the name and the value',
    TOOLS_UTM_SETTING_KEY11: 'Name',
    TOOLS_UTM_SETTING_KEY12: 'Channel ID',
    TOOLS_UTM_SETTING_KEY13: 'Channel name',
    TOOLS_UTM_SETTING_KEY14: 'Channel URL',
    TOOLS_UTM_SETTING_KEY15: 'Content ID',
    TOOLS_UTM_SETTING_KEY16: 'Click ID',
    TOOLS_UTM_SETTING_KEY17: 'Publisher ID',
    TOOLS_UTM_SETTING_KEY18: 'Publisher name',
    TOOLS_UTM_SETTING_KEY19: 'UID',
    TOOLS_UTM_SETTING_KEY20: 'Fixed text',
    TOOLS_UTM_SETTING_KEY21: 'Choose a value',
    TOOLS_UTM_SETTING_KEY22: 'Use only letters, digits, "_" and "-"',
    UTM_REMOVE: 'Remove',
  },
  () => import('./texts.zh'),
)
