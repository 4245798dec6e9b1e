/** Whether the player asked the device for less movement. The page knows. */
export const calm = { isOn: false };
