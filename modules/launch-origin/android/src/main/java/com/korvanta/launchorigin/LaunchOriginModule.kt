package com.korvanta.launchorigin

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class LaunchOriginModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("KorvantaLaunchOrigin")

    Function("getLaunchOrigin") {
      LaunchWatcher.origin
    }
  }
}
